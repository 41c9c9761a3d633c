import { execFileSync, spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium } from "@playwright/test";

/** The headless shell first: it starts in half the time and leaves the machine to the journeys. */
const NAMES = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome-stable",
  "google-chrome",
  "chrome",
];

/** Keeps the browser off the network, for the pages and for its own errands. */
export const BROWSER_FLAGS = [
  "--disable-gpu",
  "--disable-quic",
  "--disable-sync",
  "--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1",
];

/** The browser that `CHROMIUM_PATH` names, or else one on the PATH; without either, Playwright's own. */
export function findBrowser(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? "").split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

export function installBrowser(): void {
  const present = () => findBrowser() ?? (existsSync(chromium.executablePath()) || undefined);
  if (present()) return;
  console.log("Installing Chromium…");
  installSystemPackage();
  if (present()) return;
  execFileSync(process.execPath, ["node_modules/@playwright/test/cli.js", "install", "chromium"], {
    stdio: "inherit",
  });
}

function installSystemPackage(): void {
  const prefix = process.getuid?.() === 0 ? [] : ["sudo", "-n"];
  const aptGet = (...args: string[]) => {
    const [program = "", ...rest] = [
      ...prefix,
      "env",
      "DEBIAN_FRONTEND=noninteractive",
      "apt-get",
      "-qq",
      ...args,
    ];
    return spawnSync(program, rest, { stdio: "ignore" }).status === 0;
  };
  const install = (name: string) => aptGet("install", "--yes", "--no-install-recommends", name);
  aptGet("update") && (install("chromium-headless-shell") || install("chromium"));
}
