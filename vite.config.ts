import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { hostScripts } from "./scripts/hostScripts.ts";

export default defineConfig({
  envPrefix: "QUELLORS_",
  plugins: [react({ compiler: true }), hostScripts()],
  build: { target: "es2022", chunkSizeWarningLimit: 700 },
  test: {
    environment: "jsdom",
    include: ["src/**/*.test.{ts,tsx}", "backend/**/*.test.ts", "scripts/**/*.test.ts"],
    // Whole controls render in some tests, on machines that may be busy.
    testTimeout: 20_000,
    restoreMocks: true,
    unstubGlobals: true,
    setupFiles: ["./scripts/testSetup.ts"],
  },
});
