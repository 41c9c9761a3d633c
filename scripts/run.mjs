// Runs `scripts/<name>.ts`, after installing the packages that a fresh or outdated clone lacks.
import { spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, utimesSync } from "node:fs";
import { setTimeout } from "node:timers/promises";
import { fileURLToPath } from "node:url";

/** Stands while one command installs. */
const TURN = ".installing";
const STOP_SIGNALS = ["SIGINT", "SIGTERM", "SIGHUP"];

const root = fileURLToPath(new URL("..", import.meta.url));
process.chdir(root);

const [major, minor] = process.versions.node.split(".").map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`This needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
  process.exit(1);
}

// Commands that start side by side install once: the later ones wait, and find all there.
while (!packagesAreInstalled()) {
  if (takeTurn()) await install();
  else await setTimeout(500);
}

const { register } = await import("tsx/esm/api");
register();
const [name, ...options] = process.argv.slice(2);
process.argv = [process.argv[0], `${root}scripts/${name}.ts`, ...options];
await import(`./${name}.ts`);

function takeTurn() {
  try {
    mkdirSync(TURN);
    return true;
  } catch (error) {
    if (error.code !== "EEXIST") throw error;
    // A command that was killed leaves its mark, but no longer renews it.
    const renewed = statSync(TURN, { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
    if (Date.now() - renewed > 10_000) giveTurnBack();
    return false;
  }
}

async function install() {
  const renewal = setInterval(() => utimesSync(TURN, new Date(), new Date()), 1000);
  let npm;
  // Left to itself, npm would go on, and in the end take away what the next command has installed.
  const leave = () => {
    npm?.kill("SIGKILL");
    giveTurnBack();
  };
  const stop = () => process.exit(130);
  process.once("exit", leave);
  for (const signal of STOP_SIGNALS) process.once(signal, stop);
  // The one before may just have finished.
  if (!packagesAreInstalled()) {
    console.log("Installing packages…");
    // A setting of the machine must not leave out the tools.
    npm = spawn("npm", ["ci", "--include=dev", "--loglevel=error"], {
      // npm is a batch file there.
      shell: process.platform === "win32",
      stdio: "inherit",
    });
    const [status] = await once(npm, "exit");
    if (status !== 0 || !packagesAreInstalled()) {
      console.error("The packages could not be installed; npm's messages are above.");
      process.exit(status || 1);
    }
  }
  clearInterval(renewal);
  for (const signal of STOP_SIGNALS) process.off(signal, stop);
  process.off("exit", leave);
  giveTurnBack();
}

function giveTurnBack() {
  rmSync(TURN, { recursive: true, force: true });
}

/** Compares versions, not dates: a checkout gives every file a new date. */
function packagesAreInstalled() {
  try {
    const wanted = JSON.parse(readFileSync("package-lock.json", "utf8")).packages;
    const present = JSON.parse(readFileSync("node_modules/.package-lock.json", "utf8")).packages;
    return (
      Object.entries(wanted).every(
        ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
      ) &&
      // The list outlives the files that it names.
      Object.keys(present).every((path) => existsSync(`${path}/package.json`))
    );
  } catch {
    return false;
  }
}
