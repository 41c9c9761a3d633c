import { createChannel } from "./channel";
import { presenceMessage, receivePresenceMessage } from "./presenceMessages";
import { openSocket } from "./socket";

const RECONNECT_EVENTS = ["app:foreground", "online"];
const RECONNECT_PAUSE_MS = 5000;
/** An open presence channel has nothing to say for minutes. */
const LONGEST_SILENCE_MS = 300_000;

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
      longestSilenceMs: LONGEST_SILENCE_MS,
      received: (message) => receivePresenceMessage(presenceMessage(message), close),
    });
  let socket = connect();
  let lastReconnect = 0;

  /** In the background, or with the network, the connection may have been cut without a word. */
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
    for (const event of RECONNECT_EVENTS) window.removeEventListener(event, reconnect);
    socket.close();
  }

  for (const event of RECONNECT_EVENTS) window.addEventListener(event, reconnect);
  return close;
});
