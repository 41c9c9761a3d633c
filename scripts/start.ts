/*
 * Starts a development session: Vite's server for the client and, unless the settings name a back
 * end, one of its own beside it. The order matters: the back end's address and the flags are put
 * into process.env before createServer runs, so that Vite's configuration can read them. Every way
 * out after that goes through shutDown, whether by a signal, by the loss of the parent process or
 * by the back end's own end.
 */
import { parseArgs } from "node:util";
import { createServer, loadEnv } from "vite";
import { freePort, isServing, startBackEnd } from "./processes";

const USAGE = `npm start                         the web dashboard
npm start -- --phone              the phone app inside the shell of an iPhone
npm start -- --phone-app          the phone app's pages, without a shell
npm start -- --native=android     the shell around the web view (ios or android)`;

const flags = readFlags();
const settings = loadEnv("development", process.cwd(), "QUELLORS_");
let stopping = false;

for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const) process.on(signal, () => shutDown(0));
// A signal to npm alone ends npm and its shell, but does not get here.
const parent = process.ppid;
// A process whose parent has ended gets another one, so a changed ppid means that npm's shell is
// gone. unref keeps this timer from holding the process open by itself.
setInterval(() => process.ppid !== parent && shutDown(0), 500).unref();

const chosenBackEnd = settings.QUELLORS_API_ORIGIN;
const backEnd = chosenBackEnd || (await serveBackEnd());

Object.assign(process.env, {
  QUELLORS_API_ORIGIN: backEnd,
  ...(flags.phoneApp && { QUELLORS_PHONE_APP: "true" }),
  ...(flags.native && { QUELLORS_NATIVE_PLATFORM: flags.native }),
});
/**
 * The port is settled first because the cache folder is named after it. With strictPort, Vite
 * fails rather than moving to another port, which would no longer match the folder or the printed
 * address.
 */
const port = await freePort(5173);
const client = await createServer({
  // A second client on this machine must not disturb the first one's cache.
  cacheDir: `node_modules/.vite/${port}`,
  server: { port, strictPort: true },
  clearScreen: false,
  logLevel: "warn",
});
await client.listen();

console.log(`
  Quellors   http://localhost:${port}
  Back end   ${backEnd}${chosenBackEnd ? " (from your settings)" : ""}`);
if (!chosenBackEnd) console.log("  Account    demo@quellors.example / Arena!2026");
else if (!(await answers(chosenBackEnd))) console.log("             Nothing answers there.");
console.log("\n  Ctrl+C ends it.\n");

async function serveBackEnd(): Promise<string> {
  const port = await freePort(4100);
  const server = startBackEnd(port);
  server.once("exit", (code, signal) => {
    if (stopping) return;
    console.error(
      `\nThe back end ended by itself (${signal ?? `exit code ${code}`}); its messages are above.`,
    );
    // A signal leaves code null, and a back end that ends with 0 has still ended too early: both
    // become 1.
    shutDown(code || 1);
  });
  // Where it does not come up, its end has been reported and everything is closing.
  if (!(await isServing(server))) await new Promise(() => {});
  return `http://localhost:${port}`;
}

/** Whatever it answers: only that something does. */
async function answers(address: string): Promise<boolean> {
  try {
    await fetch(address, { signal: AbortSignal.timeout(5000) });
    return true;
  } catch {
    return false;
  }
}

function shutDown(code: number) {
  stopping = true;
  process.exit(code);
}

function readFlags() {
  try {
    const { values } = parseArgs({
      options: {
        phone: { type: "boolean" },
        "phone-app": { type: "boolean" },
        native: { type: "string" },
      },
    });
    // An explicit --native wins over --phone: with both --phone and --native=android, the phone
    // app runs in the android shell. --phone alone means ios.
    const native = values.native ?? (values.phone ? "ios" : undefined);
    if (native && !["ios", "android"].includes(native)) throw new Error(`No shell for "${native}".`);
    return { phoneApp: values.phone || values["phone-app"], native };
  } catch (error) {
    console.error(`${(error as Error).message}\n\n${USAGE}`);
    // parseArgs throws on unknown flags too, so they end here with the usage text.
    process.exit(2);
  }
}
