import ReconnectingWebSocket, { type Options } from "partysocket/ws";
import { WS_ORIGIN } from "../../settings";
import { describeError } from "../describeError";

interface SocketRules {
  path: string;
  token: string;
  received(message: object): void;
  opened?(): void;
  closed?(): void;
  /** What the console says before the reason. */
  errorLog: string;
  unreadableLog: string;
  /**
   * After so long without a message the connection may be dead without a word, as after a change of
   * network: it is opened anew.
   */
  longestSilenceMs: number;
  silent?(): void;
  /** Limits of the reconnection, where the usual ones do not do. */
  limits?: Options;
}

interface Socket {
  /** False when the socket is not open: nothing is kept for later. */
  send(message: object): boolean;
  close(): void;
}

/** A WebSocket of JSON messages that reconnects by itself. Its address holds the token: never log it. */
export function openSocket(rules: SocketRules): Socket {
  const address = `${WS_ORIGIN}/ws/${rules.path}?token=${encodeURIComponent(rules.token)}`;
  const socket = new ReconnectingWebSocket(address, undefined, rules.limits);
  let silence: ReturnType<typeof setTimeout>;
  const awaitMessage = () => {
    clearTimeout(silence);
    silence = setTimeout(() => {
      rules.silent?.();
      if (socket.readyState === socket.OPEN) socket.reconnect();
    }, rules.longestSilenceMs);
  };
  socket.onopen = () => {
    awaitMessage();
    rules.opened?.();
  };
  socket.onclose = () => rules.closed?.();
  socket.onerror = ({ message }) => console.error(rules.errorLog, message ?? "no connection");
  socket.onmessage = ({ data }) => {
    awaitMessage();
    try {
      const message: unknown = JSON.parse(data);
      if (message && typeof message === "object") rules.received(message);
    } catch (error) {
      console.error(rules.unreadableLog, error instanceof SyntaxError ? "not JSON" : describeError(error));
    }
  };
  // It may have given up while the device had no network.
  const revive = () => socket.readyState === socket.CLOSED && socket.reconnect();
  window.addEventListener("online", revive);
  return {
    send(message) {
      const isOpen = socket.readyState === socket.OPEN;
      if (isOpen) socket.send(JSON.stringify(message));
      return isOpen;
    },
    close() {
      clearTimeout(silence);
      window.removeEventListener("online", revive);
      socket.close(1000, "client_disconnect");
    },
  };
}
