import { join } from "node:path";
import { chromium, type Page } from "@playwright/test";
import { logIn } from "../e2e/signIn";
import { BROWSER_FLAGS, findBrowser } from "./browser";
import { buildClients } from "./clientBuild";
import { http2Proxy } from "./http2Proxy";
import { startOwnBackEnd } from "./processes";
import { serveBuild } from "./serveBuild";

/**
 * What a first visit on a phone with a slow line costs: when the first sign of life shows, when each
 * page is painted, when its content stands, and how much it downloads. A busy machine makes the times longer, so the
 * middle of several visits counts.
 */
const VISITS = 5;
const LINE = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};
const PROCESSOR_SLOWDOWN = 4;
const PAGES = [
  { path: "/login", content: "input[type=password]" },
  { path: "/battles", content: ".battle-card:not(.battle-card--waiting)" },
];

const folder = await buildClients("web");
const { port } = await startOwnBackEnd();
const site = await serveBuild(join(folder, "web"), port);
const api = await http2Proxy(port);
const client = await http2Proxy(Number(new URL(site.origin).port), (script) =>
  script.replaceAll(`http://localhost:${port}`, api.origin),
);
// The tools ask which line sent each request. Without this, the browser parses whole files again to tell.
const knownLines = "--js-flags=--no-enable-lazy-source-positions";
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: [...BROWSER_FLAGS, knownLines],
});

type Figure = "sign" | "painted" | "ready" | "bytes" | "requests";

for (const { path, content } of PAGES) {
  const visits: Record<Figure, number>[] = [];
  for (let stalled = 0; visits.length < VISITS; ) {
    try {
      visits.push(await measure(path, content));
    } catch (error) {
      // Now and then the browser's slow line stands still for good.
      if (++stalled === VISITS) throw error;
    }
  }
  const middle = (figure: Figure) =>
    visits.map((visit) => visit[figure]).sort((a, b) => a - b)[Math.floor(VISITS / 2)] ?? 0;
  const seconds = (figure: "sign" | "painted" | "ready") => `${(middle(figure) / 1000).toFixed(1)} s`;
  console.log(
    `${path}: first sign at ${seconds("sign")}, painted at ${seconds("painted")}, ` +
      `content at ${seconds("ready")}, ` +
      `${Math.round(middle("bytes") / 1000)} KB in ${middle("requests")} requests`,
  );
}
process.exit();

async function measure(path: string, content: string) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    ignoreHTTPSErrors: true,
  });
  const first = await context.newPage();
  await first.goto(client.origin + path);
  if (path !== "/login") {
    await logIn(first);
    await first.locator(content).first().waitFor();
    // The next start goes by the stored profile.
    await first.waitForFunction(() => localStorage.getItem("user-storage")?.includes('"user":{'));
  }
  const page = await context.newPage();
  await first.close();
  for (const proxy of [client, api]) proxy.disconnect();
  const traffic = await slowDown(page);
  await page.addInitScript(notePagePaint);
  await page.goto(client.origin + path, { waitUntil: "commit" });
  await page.locator(content).first().waitFor({ timeout: 20_000 });
  const ready = await page.evaluate(() => performance.now());
  await page.waitForLoadState("networkidle");
  const [sign = 0, painted = 0] = await page.evaluate(() =>
    ["first-contentful-paint", "page-painted"].map(
      (name) => performance.getEntriesByName(name)[0]?.startTime,
    ),
  );
  await context.close();
  return { sign, painted, ready, ...traffic };
}

/** The browser itself notes only the first paint of all, which is the host page's. */
function notePagePaint() {
  const observer = new MutationObserver(() => {
    if (!document.querySelector("#root > *")) return;
    observer.disconnect();
    // The frame after the one that paints it.
    requestAnimationFrame(() => requestAnimationFrame(() => performance.mark("page-painted")));
  });
  observer.observe(document, { childList: true, subtree: true });
}

/** Nothing is cached, the line is slow, and so is the processor. */
async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  const traffic = { bytes: 0, requests: 0 };
  session.on("Network.loadingFinished", ({ encodedDataLength }) => {
    traffic.bytes += encodedDataLength;
  });
  page.on("request", (request) => {
    if (!request.url().startsWith("data:")) traffic.requests++;
  });
  await session.send("Network.enable");
  await session.send("Network.clearBrowserCache");
  await session.send("Network.emulateNetworkConditions", LINE);
  await session.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
  return traffic;
}
