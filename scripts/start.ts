import type { ChildProcess } from "node:child_process";
import { parseArgs } from "node:util";
import { loadEnv } from "vite";
import { freePort, startBackEnd, startNode, stop, untilReachable } from "./processes";

const USAGE = `npm start                         the web dashboard
npm start -- --phone              the phone app inside the shell of an iPhone
npm start -- --phone-app          the phone app's pages, without a shell
npm start -- --native=android     the shell around the web view (ios or android)`;

const flags = readFlags();
const settings = loadEnv("development", process.cwd(), "QUELLORS_");
const servers = new Map<string, ChildProcess>();
let stopping = false;

for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const) process.on(signal, () => shutDown(0));
// A signal to npm alone ends npm and its shell, but does not get here.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && shutDown(0), 500).unref();

const clientSettings: Record<string, string> = {};
if (flags.phoneApp) clientSettings.QUELLORS_PHONE_APP = "true";
if (flags.native) clientSettings.QUELLORS_NATIVE_PLATFORM = flags.native;

let backEnd = settings.QUELLORS_API_ORIGIN;
if (!backEnd) {
  const port = await freePort(4100);
  backEnd = `http://localhost:${port}`;
  clientSettings.QUELLORS_API_ORIGIN = backEnd;
  await serve("back end", `${backEnd}/control/`, startBackEnd(port));
}

const port = await freePort(5173);
const address = `http://localhost:${port}`;
const vite = ["node_modules/vite/bin/vite.js", "--port", String(port), "--strictPort", "--logLevel", "warn"];
await serve("client", address, startNode(vite, { env: clientSettings }));

console.log(`
  Quellors   ${address}
  Back end   ${backEnd}${settings.QUELLORS_API_ORIGIN ? " (from your settings)" : ""}
  Account    demo@quellors.example / Arena!2026

  Ctrl+C ends both.
`);

async function serve(name: string, address: string, server: ChildProcess) {
  servers.set(name, server);
  server.once("exit", (code, signal) => {
    if (stopping) return;
    console.error(
      `\nThe ${name} ended by itself (${signal ?? `exit code ${code}`}); its messages are above.`,
    );
    shutDown(code || 1);
  });
  // Where it does not come up, its end has been reported and everything is closing.
  if (!(await untilReachable(address, server))) await new Promise(() => {});
}

async function shutDown(code: number) {
  if (stopping) return;
  stopping = true;
  await Promise.all([...servers.values()].map(stop));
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
    const native = values.native ?? (values.phone ? "ios" : undefined);
    if (native && !["ios", "android"].includes(native)) throw new Error(`No shell for "${native}".`);
    return { phoneApp: values.phone || values["phone-app"], native };
  } catch (error) {
    console.error(`${(error as Error).message}\n\n${USAGE}`);
    process.exit(2);
  }
}
