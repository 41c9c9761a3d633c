import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { createServer } from "node:net";

/** The first free port from `first` on; for 0, any that the system gives. */
export async function freePort(first = 0): Promise<number> {
  for (let port = first; ; port++) {
    const found = await tryPort(port, "0.0.0.0");
    // A server of another program may hold the port on one kind of address alone.
    if (found && (await tryPort(found, "localhost"))) return found;
  }
}

async function tryPort(port: number, host: string): Promise<number | undefined> {
  const server = createServer().listen(port, host);
  try {
    await once(server, "listening");
    return (server.address() as { port: number }).port;
  } catch {
    return undefined;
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
  output?: ["inherit" | "pipe" | "ignore", "inherit" | "pipe"];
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

export function startBackEnd(port: number, output?: Options["output"]): ChildProcess {
  return startNode(["--import", "tsx", "backend/server.ts"], {
    output,
    env: { PORT: String(port), QUELLORS_API_ORIGIN: `http://localhost:${port}` },
  });
}

/** Waits for any answer at the address, as long as the program that is to give it runs. */
export async function untilReachable(address: string, server: ChildProcess): Promise<boolean> {
  while (server.exitCode === null && server.signalCode === null) {
    try {
      await fetch(address, { signal: AbortSignal.timeout(5000) });
      return true;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
  return false;
}

export async function stop(child: ChildProcess): Promise<void> {
  if (child.exitCode !== null || child.signalCode !== null) return;
  const ended = once(child, "exit");
  child.kill();
  const impatience = setTimeout(() => child.kill("SIGKILL"), 3000);
  await ended;
  clearTimeout(impatience);
}
