// Runs `scripts/<name>.ts`, after installing the packages that a fresh or outdated clone lacks.
import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
process.chdir(root);

const [major, minor] = process.versions.node.split(".").map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`This needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
  process.exit(1);
}

if (!packagesAreInstalled()) {
  console.log("Installing packages…");
  // A setting of the machine must not leave out the tools.
  const install = spawnSync("npm ci --include=dev --loglevel=error", { shell: true, stdio: "inherit" });
  if (install.status !== 0) {
    console.error("The packages could not be installed; npm's messages are above.");
    process.exit(install.status || 1);
  }
}

const { register } = await import("tsx/esm/api");
register();
const [name, ...options] = process.argv.slice(2);
process.argv = [process.argv[0], `${root}scripts/${name}.ts`, ...options];
await import(`./${name}.ts`);

/** Compares versions, not dates: a checkout gives every file a new date. */
function packagesAreInstalled() {
  try {
    const wanted = JSON.parse(readFileSync("package-lock.json", "utf8")).packages;
    const present = JSON.parse(readFileSync("node_modules/.package-lock.json", "utf8")).packages;
    return Object.entries(wanted).every(
      ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
    );
  } catch {
    return false;
  }
}
