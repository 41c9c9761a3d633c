import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { chromium } from "@playwright/test";
import { openThroughLogin } from "../e2e/signIn";
import { BROWSER_FLAGS, findBrowser } from "./browser";
import { buildClients } from "./clientBuild";
import { startOwnBackEnd, stop } from "./processes";
import { serveBuild } from "./serveBuild";

/**
 * Script and style of a first visit, compressed, in KB of 1000 bytes. The second page has little code
 * of its own: it tells when shared code leads to that of other pages.
 */
const PAGES = [
  { name: "Login page", path: "/login", content: "input[type=password]", budget: 191 },
  { name: "Points page", path: "/points-and-rewards", content: "h1", budget: 328 },
];
const kilobytes = (bytes: number) => (bytes / 1000).toFixed(1);

const folder = await buildClients("web");
const { port, backEnd } = await startOwnBackEnd();
const site = await serveBuild(join(folder, "web"), port);
const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_FLAGS });
const context = await browser.newContext({ baseURL: site.origin });

let isOver = false;
for (const { name, path, content, budget } of PAGES) {
  if (path !== "/login") await signIn();
  const files = await visit(path, content);
  files.sort((a, b) => b.size - a.size);
  for (const file of files) console.log(`${kilobytes(file.size).padStart(7)} KB  ${file.path}`);
  const total = files.reduce((sum, { size }) => sum + size, 0);
  console.log(`${name}: ${kilobytes(total)} KB of script and style, compressed; budget ${budget} KB`);
  isOver ||= total > budget * 1000;
}
await browser.close();
site.close();
await stop(backEnd);
process.exit(isOver ? 1 : 0);

async function signIn() {
  const page = await context.newPage();
  await openThroughLogin(page);
  // The host page goes by the stored profile.
  await page.waitForFunction(() => localStorage.getItem("user-storage")?.includes('"user":{'));
}

async function visit(path: string, content: string) {
  const page = await context.newPage();
  const bodies = new Map<string, Promise<Buffer>>();
  page.on("response", (response) => {
    const own = response.url().startsWith(site.origin);
    if (own && /javascript|css/.test(response.headers()["content-type"] ?? "")) {
      bodies.set(response.url().slice(site.origin.length), response.body());
    }
  });
  await page.goto(path);
  await page.locator(content).first().waitFor();
  await page.waitForLoadState("networkidle");
  // What the page fetches ahead in its idle time counts as well.
  await page.waitForTimeout(1500);
  return Promise.all(
    [...bodies].map(async ([file, body]) => ({ path: file, size: gzipSync(await body).length })),
  );
}
