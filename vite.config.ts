import { resolve } from "node:path";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { arabicTexts, catalogueParts } from "./scripts/catalogueParts.ts";
import { chunkGroups, firstPages } from "./scripts/firstPages.ts";
import { hostScripts } from "./scripts/hostScripts.ts";
import { importAgain } from "./scripts/importAgain.ts";

export default defineConfig({
  envPrefix: "QUELLORS_",
  plugins: [
    react({ compiler: true }),
    hostScripts(),
    catalogueParts(),
    arabicTexts(),
    firstPages(),
    importAgain(),
  ],
  // Pages load on demand: what they import is prepared at the start, or the first visit would reload.
  optimizeDeps: { entries: ["index.html", "src/**/*.{ts,tsx}", "!src/**/*.test.{ts,tsx}"] },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        codeSplitting: { groups: chunkGroups, includeDependenciesRecursively: false },
        // What several pages share would be named after all of them, in a list that every visit loads.
        chunkFileNames: ({ name }) => `assets/${name.split("~")[0]}-[hash].js`,
        assetFileNames: ({ names }) =>
          `assets/${names[0]?.split("~")[0]?.replace(/\.\w+$/, "")}-[hash][extname]`,
      },
    },
  },
  test: {
    restoreMocks: true,
    unstubGlobals: true,
    // Whole controls render in some tests, on machines that may be busy.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      {
        extends: true,
        test: {
          name: "client",
          include: ["src/**/*.test.{ts,tsx}"],
          environment: "jsdom",
          pool: "vmThreads",
          // The package's default is for Node.js, and leads to modules that these threads cannot load.
          alias: { axios: resolve("node_modules/axios/dist/browser/axios.cjs") },
          setupFiles: ["./src/testing/setup.ts"],
        },
      },
      {
        extends: true,
        test: { name: "back end", include: ["{backend,scripts}/**/*.test.ts"], pool: "threads" },
      },
    ],
  },
});
