import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { chromium } from "@playwright/test";
import { BROWSER_FLAGS, findBrowser } from "./browser";
import { buildClients } from "./clientBuild";
import { freePort, startBackEnd, stop, untilReachable } from "./processes";
import { serveBuild } from "./serveBuild";

/** Script and style of a first visit to the login page, compressed, in KB of 1000 bytes. */
const BUDGET = 191;
const kilobytes = (bytes: number) => (bytes / 1000).toFixed(1);

const folder = await buildClients("web");
const port = await freePort();
const backEnd = startBackEnd(port, ["ignore", "inherit"]);
await untilReachable(`http://localhost:${port}/control/`, backEnd);
const site = await serveBuild(join(folder, "web"), port);
const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_FLAGS });

const page = await browser.newPage();
const bodies = new Map<string, Promise<Buffer>>();
page.on("response", (response) => {
  const own = response.url().startsWith(site.origin);
  if (own && /javascript|css/.test(response.headers()["content-type"] ?? "")) {
    bodies.set(response.url().slice(site.origin.length), response.body());
  }
});
await page.goto(`${site.origin}/login`);
await page.locator("input[type=password]").waitFor();
await page.waitForLoadState("networkidle");
// What the page fetches ahead in its idle time counts as well.
await page.waitForTimeout(1500);

const files = await Promise.all(
  [...bodies].map(async ([path, body]) => ({ path, size: gzipSync(await body).length })),
);
await browser.close();
site.close();
await stop(backEnd);

files.sort((a, b) => b.size - a.size);
for (const { path, size } of files) console.log(`${kilobytes(size).padStart(7)} KB  ${path}`);
const total = files.reduce((sum, { size }) => sum + size, 0);
console.log(`Login page: ${kilobytes(total)} KB of script and style, compressed; budget ${BUDGET} KB`);
process.exit(total > BUDGET * 1000 ? 1 : 0);
