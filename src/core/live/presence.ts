import { createChannel } from "./channel";
import { type PresenceMessage, receivePresenceMessage } from "./presenceMessages";
import { openSocket } from "./socket";

const RECONNECT_PAUSE_MS = 5000;

/** One for the page, whoever holds it. */
export const { hold: holdPresence } = createChannel({}, ({ token }) => {
  const connect = () =>
    openSocket({
      path: "presence",
      token,
      opened: () => console.info("Presence socket connected"),
      closed: () => console.info("Presence socket closed"),
      errorLog: "Presence socket error:",
      unreadableLog: "Failed to parse socket message:",
      received: (message) => receivePresenceMessage(message as PresenceMessage, close),
    });
  let socket = connect();
  let lastReconnect = 0;

  /** In the background the phone may have cut the connection without a word. */
  function reconnect() {
    if (Date.now() - lastReconnect < RECONNECT_PAUSE_MS) {
      console.info("[Presence] Reconnect debounced — last reconnect was <5s ago");
      return;
    }
    lastReconnect = Date.now();
    socket.close();
    socket = connect();
  }

  function close() {
    window.removeEventListener("app:foreground", reconnect);
    socket.close();
  }

  window.addEventListener("app:foreground", reconnect);
  return close;
});
