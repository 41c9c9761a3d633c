import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { checkToken } from "./auth";
import type { User } from "./users";

/**
 * Who listens to what: sockets and event streams alike. A channel's name is its kind and,
 * after a colon, whom or what it concerns: "chat:<battle id>", "presence:<user id>".
 */
interface Listener {
  channel: string;
  send(text: string): void;
  close(code?: number): void;
}

const listeners = new Set<Listener>();

/** Reaches one channel ("chat:<id>") or all of a kind ("chat"). Returns how many got it. */
export function publish(channel: string, message: unknown): number {
  const reached = listening(channel);
  const text = typeof message === "string" ? message : JSON.stringify(message);
  for (const listener of reached) listener.send(text);
  return reached.length;
}

export function listening(channel: string): Listener[] {
  return [...listeners].filter((one) => one.channel === channel || one.channel.startsWith(`${channel}:`));
}

export function disconnect(channel: string, code?: number): number {
  const reached = listening(channel);
  for (const listener of reached) listener.close(code);
  return reached.length;
}

interface SocketCall {
  user: User;
  params: Record<string, string>;
  channel: string;
  /** To this one socket. */
  send(message: unknown): void;
}

interface SocketRules {
  channel(call: Pick<SocketCall, "user" | "params">): string;
  opened?(call: SocketCall): void;
  received?(message: unknown, call: SocketCall): void;
  closed?(call: SocketCall): void;
}

/** A WebSocket address whose `token` parameter must hold a valid access token. */
export function socket(app: FastifyInstance, path: string, rules: SocketRules): void {
  app.get(path, { websocket: true }, (connection, request) => {
    const user = checkToken(tokenOf(request))?.user;
    if (!user) return connection.close(1008, "Invalid token");
    const params = request.params as Record<string, string>;
    const call: SocketCall = {
      user,
      params,
      channel: rules.channel({ user, params }),
      send: (message) => connection.send(JSON.stringify(message)),
    };
    const listener = listen(
      call.channel,
      (text) => connection.send(text),
      (code) => connection.close(code),
    );
    connection.on("message", (data: Buffer) => rules.received?.(readMessage(data.toString()), call));
    connection.on("close", () => {
      listeners.delete(listener);
      rules.closed?.(call);
    });
    rules.opened?.(call);
  });
}

/** Keeps the answer open as an event stream of the channel. */
export function stream(
  request: FastifyRequest,
  reply: FastifyReply,
  channel: string,
  first?: unknown,
): FastifyReply {
  reply.hijack();
  for (const [name, value] of Object.entries(reply.getHeaders())) if (value) reply.raw.setHeader(name, value);
  reply.raw.writeHead(200, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
  const send = (text: string) => reply.raw.write(`data: ${text}\n\n`);
  const listener = listen(channel, send, () => reply.raw.end());
  request.raw.on("close", () => listeners.delete(listener));
  reply.raw.write(": open\n\n");
  if (first !== undefined) send(JSON.stringify(first));
  return reply;
}

function tokenOf(request: FastifyRequest): string | undefined {
  return (request.query as { token?: string }).token;
}

function listen(channel: string, send: Listener["send"], close: Listener["close"]): Listener {
  const listener = { channel, send, close };
  listeners.add(listener);
  return listener;
}

function readMessage(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Runs the task again and again for as long as the server runs. */
export function every(app: FastifyInstance, interval: number, task: () => void): void {
  const timer = setInterval(task, interval).unref();
  app.addHook("onClose", async () => clearInterval(timer));
}
