/*
 * Builds the bench page into a passing folder, serves it, and has a browser run its `measure`. The
 * exit code is 0 only if the pushes rendered as many figures as there were pushes and the page
 * around them not once; slow times are printed but do not change it.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "@playwright/test";
import { build } from "vite";
import { BROWSER_FLAGS, findBrowser } from "./browser";
import { serveBuild } from "./serveBuild";

/** What a push of live figures costs in a production build: how much renders, and how soon it shows. */
const PUSHES = 200;

const folder = mkdtempSync(join(tmpdir(), "bench-"));
process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
await build({
  root: "scripts/bench",
  configFile: "vite.config.ts",
  logLevel: "warn",
  build: { outDir: folder, emptyOutDir: true },
});
const site = await serveBuild(folder, 0);
const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_FLAGS });
const page = await browser.newPage();
await page.goto(site.origin);
// The page sets `measure` last, after its first render.
await page.waitForFunction(() => "measure" in window);
const { battles, renders, times } = await page.evaluate((pushes) => window.measure(pushes), PUSHES);
await browser.close();
site.close();

times.sort((a, b) => a - b);
/**
 * Nearest rank: of 200 sorted times, 95 % takes index 189. Pushes that never showed are infinite
 * and sort last.
 */
const percentile = (share: number) => `${times[Math.ceil(times.length * share) - 1]?.toFixed(2)} ms`;
console.log(`${battles} running battles, ${PUSHES} pushes at 20 a second, one changed figure in each`);
console.log(`Figures rendered per push: ${renders.figures / PUSHES}; the page around them: ${renders.page}`);
console.log(`From the push to the new figure: median ${percentile(0.5)}, 95 % within ${percentile(0.95)}`);
process.exit(renders.figures === PUSHES && renders.page === 0 ? 0 : 1);
