import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { arabicTexts, catalogueParts } from "./scripts/catalogueParts.ts";
import { chunkGroups, firstPages } from "./scripts/firstPages.ts";
import { hostScripts } from "./scripts/hostScripts.ts";

export default defineConfig({
  envPrefix: "QUELLORS_",
  plugins: [react({ compiler: true }), hostScripts(), catalogueParts(), arabicTexts(), firstPages()],
  // Pages load on demand: what they import is prepared at the start, or the first visit would reload.
  optimizeDeps: { entries: ["index.html", "src/**/*.{ts,tsx}", "!src/**/*.test.{ts,tsx}"] },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        codeSplitting: { groups: chunkGroups },
        // What several pages share would be named after all of them, in a list that every visit loads.
        chunkFileNames: ({ name }) => `assets/${name.split("~")[0]}-[hash].js`,
        assetFileNames: ({ names }) =>
          `assets/${names[0]?.split("~")[0]?.replace(/\.\w+$/, "")}-[hash][extname]`,
      },
    },
  },
  test: {
    environment: "jsdom",
    pool: "threads",
    include: ["src/**/*.test.{ts,tsx}", "backend/**/*.test.ts", "scripts/**/*.test.ts"],
    // Whole controls render in some tests, on machines that may be busy.
    testTimeout: 20_000,
    restoreMocks: true,
    unstubGlobals: true,
    setupFiles: ["./src/testing/setup.ts"],
  },
});
