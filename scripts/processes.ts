import { type ChildProcess, spawn } from "node:child_process";
import { createSocket } from "node:dgram";
import { once } from "node:events";
import { createServer } from "node:net";

/** The first free port from `first` on; for 0, any that the system gives. */
export async function freePort(first = 0): Promise<number> {
  for (let port = first; ; port = port && port + 1) {
    const claimed = await claim(port);
    // A server of another program may hold the port on one kind of address alone.
    if (claimed && (await isFree(claimed, "0.0.0.0")) && (await isFree(claimed, "localhost"))) return claimed;
  }
}

/**
 * Two commands that start in the same moment find the same port free. Its number among the UDP ports,
 * which nothing here uses, goes to one of them alone, for as long as that one runs.
 */
async function claim(port: number): Promise<number | undefined> {
  const socket = createSocket("udp4").unref().bind(port, "127.0.0.1");
  try {
    await once(socket, "listening");
    return socket.address().port;
  } catch {
    return undefined;
  }
}

async function isFree(port: number, host: string): Promise<boolean> {
  const server = createServer().listen(port, host);
  try {
    await once(server, "listening");
    return true;
  } catch {
    return false;
  } finally {
    server.close();
  }
}

const running = new Set<ChildProcess>();
process.once("exit", () => {
  for (const child of running) child.kill();
});

interface Options {
  env?: Record<string, string>;
  /** What becomes of its output and its error output. */
  output?: ["inherit" | "pipe" | "ignore", "inherit" | "pipe", "ipc"?];
}

/** Starts a program on this Node.js; it never outlives this process. */
export function startNode(
  args: string[],
  { env, output = ["inherit", "inherit"] }: Options = {},
): ChildProcess {
  const child = spawn(process.execPath, args, {
    env: { ...process.env, ...env },
    stdio: ["ignore", ...output],
  });
  running.add(child);
  child.once("exit", () => running.delete(child));
  return child;
}

export function startBackEnd(port: number, output: "inherit" | "ignore" = "inherit"): ChildProcess {
  return startNode(["--import", "tsx", "backend/server.ts"], {
    output: [output, "inherit", "ipc"],
    env: { PORT: String(port), QUELLORS_API_ORIGIN: `http://localhost:${port}` },
  });
}

/** Waits until the back end says that it serves; false when it ended instead. */
export async function isServing(backEnd: ChildProcess): Promise<boolean> {
  const ended = once(backEnd, "exit").then(() => false);
  return Promise.race([once(backEnd, "message").then(() => true), ended]);
}

/** A silent back end on a port of its own. Another program may take a port just found free: then the next. */
export async function startOwnBackEnd() {
  for (let attempt = 0; attempt < 3; attempt++) {
    const port = await freePort();
    const backEnd = startBackEnd(port, "ignore");
    if (await isServing(backEnd)) return { port, backEnd };
  }
  throw new Error("The back end did not start.");
}

export async function stop(child: ChildProcess): Promise<void> {
  if (child.exitCode !== null || child.signalCode !== null) return;
  const ended = once(child, "exit");
  child.kill();
  const impatience = setTimeout(() => child.kill("SIGKILL"), 3000);
  await ended;
  clearTimeout(impatience);
}
