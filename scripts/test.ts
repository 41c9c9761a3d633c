/*
 * Runs the project's checks as child processes and ends with the highest exit code among them. The
 * two client builds go first into a temporary folder; the size check and the journeys then read
 * them from there, side by side with the checks that need no build. Each run prints its own result
 * line and adds to the shared summaries, which are printed at the end together with the test
 * counts from the runners' JSON reports.
 */
import { once } from "node:events";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { installBrowser } from "./browser";
import { buildCommand, defaultSettings } from "./clientBuild";
import { startNode } from "./processes";

/**
 * One child process. args go to startNode as they stand, so node's own flags such as --import come
 * before the script.
 */
interface Step {
  name: string;
  args: string[];
  env?: Record<string, string>;
  /** The lines of its output worth reading after a success. */
  summary?: RegExp;
}

const folder = mkdtempSync(join(tmpdir(), "checks-"));
process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
for (const signal of ["SIGINT", "SIGTERM"] as const) process.once(signal, () => process.exit(130));

const reports = { unit: join(folder, "unit.json"), journeys: join(folder, "journeys.json") };

const checks: Step[] = [
  { name: "Types", args: ["node_modules/typescript/bin/tsc", "-p", "tsconfig.json"] },
  { name: "Lint", args: ["node_modules/@biomejs/biome/bin/biome", "check"] },
  { name: "Style sheets", args: ["--import", "tsx", "scripts/checkStyleSheets.ts"] },
  { name: "Files on demand", args: ["--import", "tsx", "scripts/checkLazyFiles.ts"] },
  {
    name: "Unit tests",
    args: [
      "node_modules/vitest/vitest.mjs",
      "run",
      // The journeys need the rest of the machine meanwhile.
      "--maxWorkers=25%",
      "--silent=passed-only",
      "--reporter=dot",
      "--reporter=json",
      `--outputFile=${reports.unit}`,
    ],
    summary: /^ *(Test Files|Tests) .*/gm,
  },
];
const builds: Step[] = [
  { name: "Production build", ...buildCommand("web", folder) },
  { name: "Phone build", ...buildCommand("phone", folder) },
];
const withBuilds = { CLIENT_BUILDS: folder };
const checksOfBuilds: Step[] = [
  { name: "Size", args: ["--import", "tsx", "scripts/size.ts"], env: withBuilds, summary: /^\w+ page: .*/gm },
  {
    name: "Journeys",
    args: ["node_modules/@playwright/test/cli.js", "test", "--reporter=list,json"],
    env: { ...withBuilds, PLAYWRIGHT_JSON_OUTPUT_FILE: reports.journeys },
    summary: /^ +\d+ (passed|failed|flaky|skipped|did not run)\b.*/gm,
  },
];

installBrowser();
const summaries: string[] = [];
// The builds have the machine to themselves, for the journeys take longest and wait for them.
const built = await runAll(builds);
/**
 * After a failed build there is nothing sound to measure or visit, so those two steps are left
 * out; the others still run.
 */
const checked = await runAll(built === 0 ? [...checks, ...checksOfBuilds] : checks);
console.log(`\n${summaries.join("\n")}\n${countTests()}`);
process.exit(Math.max(built, checked));

/** Runs the steps side by side; 0 when all have passed. */
async function runAll(steps: Step[]): Promise<number> {
  // A failing step gives a code instead of rejecting, so the others run to their end: codes 0, 2
  // and 1 give 2.
  return Math.max(...(await Promise.all(steps.map(run))));
}

async function run({ name, args, env, summary }: Step): Promise<number> {
  const start = performance.now();
  const child = startNode(args, {
    env: { ...defaultSettings(), NO_COLOR: "1", ...env },
    output: ["pipe", "pipe"],
  });
  let output = "";
  for (const stream of [child.stdout, child.stderr])
    stream?.setEncoding("utf8").on("data", (text) => (output += text));
  // Unlike exit, close waits until both output streams have ended, so output is complete below.
  const [status] = await once(child, "close");
  // A child ended by a signal has a null status, which must not pass for success.
  const code = status ?? 1;
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${code === 0 ? "✓" : "✗"} ${name} (${seconds} s)`);
  if (code !== 0) console.log(`\n${output}`);
  // With the g flag, match gives whole matching lines, or null where there are none.
  if (summary) summaries.push(...(output.match(summary) ?? []));
  return code;
}

/** The sum over both runners' reports; a runner that was not reached has none. */
function countTests(): string {
  const unit = readReport(reports.unit);
  const { stats } = readReport(reports.journeys);
  // A flaky journey passed on a retry and counts as passed: 300 unit tests, 40 expected and 1
  // flaky give 341.
  const passed = (unit.numPassedTests ?? 0) + (stats?.expected ?? 0) + (stats?.flaky ?? 0);
  const failed = (unit.numFailedTests ?? 0) + (stats?.unexpected ?? 0);
  return `${passed} passed, ${failed} failed`;
}

function readReport(path: string) {
  try {
    return JSON.parse(readFileSync(path, "utf8"));
  } catch {
    // A missing or broken report counts as empty, so the sums above fall back to 0.
    return {};
  }
}
