import { defineConfig } from "@playwright/test";
import { BROWSER_FLAGS, findBrowser } from "./scripts/browser";

/** Each journey is a fresh page for a few seconds: code that V8 optimizes beside it never pays. */
const FOR_SHORT_VISITS = "--js-flags=--single-threaded --no-maglev --no-opt";

/** The more processes a browser has, the more of the machine goes into their talk with each other. */
const FEWER_PROCESSES = ["--in-process-gpu", "--enable-features=NetworkServiceInProcess2"];

export default defineConfig({
  testDir: "e2e",
  globalSetup: "./e2e/buildOnce.ts",
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: "75%",
  reporter: "list",
  timeout: 60_000,
  expect: { timeout: 10_000 },
  use: {
    locale: "en-US",
    timezoneId: "UTC",
    contextOptions: { reducedMotion: "reduce" },
    screenshot: "only-on-failure",
    launchOptions: {
      executablePath: findBrowser(),
      args: [...BROWSER_FLAGS, ...FEWER_PROCESSES, FOR_SHORT_VISITS],
    },
  },
});
