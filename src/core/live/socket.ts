import ReconnectingWebSocket, { type Options } from "partysocket/ws";
import { WS_ORIGIN } from "../../settings";

interface SocketRules {
  path: string;
  token: string;
  received(message: object): void;
  opened?(): void;
  closed?(): void;
  /** What the console says before the reason. */
  errorLog: string;
  unreadableLog: string;
  /** Limits of the reconnection, where the usual ones do not do. */
  limits?: Options;
}

export interface Socket {
  /** False when the socket is not open: nothing is kept for later. */
  send(message: object): boolean;
  close(): void;
}

/** A WebSocket of JSON messages that reconnects by itself. Its address holds the token: never log it. */
export function openSocket(rules: SocketRules): Socket {
  const address = `${WS_ORIGIN}/ws/${rules.path}?token=${encodeURIComponent(rules.token)}`;
  const socket = new ReconnectingWebSocket(address, undefined, rules.limits);
  socket.onopen = () => rules.opened?.();
  socket.onclose = () => rules.closed?.();
  socket.onerror = ({ message }) => console.error(rules.errorLog, message ?? "no connection");
  socket.onmessage = ({ data }) => {
    let message: unknown;
    try {
      message = JSON.parse(data);
    } catch {
      return console.error(rules.unreadableLog, "not JSON");
    }
    if (message && typeof message === "object") rules.received(message);
  };
  return {
    send(message) {
      const isOpen = socket.readyState === socket.OPEN;
      if (isOpen) socket.send(JSON.stringify(message));
      return isOpen;
    },
    close: () => socket.close(1000, "client_disconnect"),
  };
}
