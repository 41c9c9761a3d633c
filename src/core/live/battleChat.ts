/*
 * Keeps one chat room per battle over a socket and shares it among the components that listen.
 * Incoming frames are first brought into a known shape, then applyFrame works out the next list of
 * messages from the present one, and the channel hands the changed room to its listeners. Opening
 * and closing the socket drive the connection flag and two timers, one for pings and one that ends
 * the loading of a silent chat.
 */
import { idOrNone, listOf, maybeText, type News, recordOf, required } from "../api/answer";
import { createChannel } from "./channel";
import { openSocket } from "./socket";

export interface ChatMessage {
  id: string;
  content: string;
  sender: string;
  senderAvatar?: string | null;
  userId: string | number;
  /** Who created the chat room; the same on every message. */
  creatorId: string | number;
  /** Written so by the back end. */
  pined?: boolean | null;
  createdAt?: string | null;
  deleted?: boolean;
  permanentlyDeleted?: boolean;
}

export type ChatFrame = ChatMessage[] | News<ChatMessage & { type: string }>;

interface Room {
  messages: ChatMessage[];
  isConnected: boolean;
  /** Until the first messages have come, or none have for a while. */
  isLoading: boolean;
  /** False when the text was not sent. */
  sendNewMessage(text: string): boolean;
}

const chatMessage = recordOf<ChatMessage>({
  id: required,
  content: "",
  sender: "",
  userId: idOrNone,
  creatorId: idOrNone,
  senderAvatar: maybeText,
  createdAt: maybeText,
});

const otherFrame = recordOf<News<ChatMessage & { type: string }>>({
  type: maybeText,
  id: maybeText,
  content: maybeText,
  sender: maybeText,
  senderAvatar: maybeText,
  createdAt: maybeText,
});

/**
 * A ping after 30 s leaves 15 s for its answer before the 45 s of allowed silence are over, so a
 * quiet chat is not taken for a dead one. Keep this below that limit.
 */
const PING_MS = 30_000;
/** Longer than a ping and its answer take. */
const LONGEST_SILENCE_MS = 45_000;
const HISTORY_WAIT_MS = 3000;
/**
 * A listener that comes back within this time, as when one component replaces another, finds the
 * socket still open.
 */
const LINGER_MS = 100;

const EMPTY_ROOM: Room = { messages: [], isConnected: false, isLoading: true, sendNewMessage: () => false };

const { useChannel } = createChannel<Room>(
  EMPTY_ROOM,
  ({ token, topic: battleId, update }) => {
    // Nothing will ever arrive without a battle, so loading ends here, and there is no socket to
    // close.
    if (!battleId) {
      console.warn("battleId is required for chat socket");
      update(() => ({ isLoading: false }));
      return () => {};
    }
    let pings: ReturnType<typeof setInterval>;
    let historyWait: ReturnType<typeof setTimeout>;

    const socket = openSocket({
      path: `chat/${encodeURIComponent(battleId)}`,
      token,
      errorLog: "[ChatSocket] WebSocket error:",
      unreadableLog: "Failed to parse WebSocket message:",
      longestSilenceMs: LONGEST_SILENCE_MS,
      limits: {
        connectionTimeout: 10_000,
        maxRetries: 10,
        minReconnectionDelay: 1000,
        maxReconnectionDelay: 10_000,
      },
      // Runs again after a reconnection, so both timers are started anew each time.
      opened() {
        update(() => ({ isConnected: true, sendNewMessage }));
        pings = setInterval(() => socket.send({ type: "ping" }), PING_MS);
        // A chat without history may send nothing at all.
        historyWait = setTimeout(() => update(() => ({ isLoading: false })), HISTORY_WAIT_MS);
      },
      // Without this, each reconnection would add another ping interval. The messages stay, and
      // sendNewMessage stays in place too, but gives false while the socket can't send.
      closed() {
        clearInterval(pings);
        clearTimeout(historyWait);
        update(() => ({ isConnected: false }));
      },
      received(message) {
        const frame = Array.isArray(message) ? listOf(chatMessage)(message) : otherFrame(message);
        // A pong only proves that the connection lives; it must neither end the loading nor reach
        // applyFrame, which would warn of an unknown format.
        if ("type" in frame && frame.type === "pong") return;
        update(({ messages }) => ({ messages: applyFrame(messages, frame), isLoading: false }));
      },
    });

    function sendNewMessage(text: string): boolean {
      const content = text.trim();
      if (!content) return false;
      const isSent = socket.send({ content });
      if (!isSent) console.warn("WebSocket not ready, can't send message");
      return isSent;
    }

    return socket.close;
  },
  LINGER_MS,
);

/** What a frame means shows only in its shape. */
export function applyFrame(messages: ChatMessage[], frame: ChatFrame): ChatMessage[] {
  // A list replaces all messages held, so a history that is sent again after a reconnection
  // doubles nothing.
  if (Array.isArray(frame)) return frame.filter((message) => !isDeleted(message));
  // Comes before the check for new messages, since a deletion that also carried content and sender
  // would otherwise be appended.
  if (frame.id && isDeleted(frame)) return messages.filter(({ id }) => id !== frame.id);
  // An empty text still counts as content here; only a missing one doesn't.
  if (frame.content !== undefined && frame.sender) return [...messages, frame as ChatMessage];
  // An id without content sets the pin: { id: "2", pined: true } pins message 2, and a frame
  // without pined unpins it. An id that isn't in the list changes nothing.
  if (frame.id && frame.content === undefined) {
    return messages.map((message) =>
      message.id === frame.id ? { ...message, pined: frame.pined } : message,
    );
  }
  console.warn("Received unknown message format:", Object.keys(frame).join(", "));
  return messages;
}

function isDeleted({ deleted, permanentlyDeleted }: News<ChatMessage>): boolean {
  return Boolean(deleted || permanentlyDeleted);
}

/** The chat of a battle. */
export function useChatSocket(battleId: string): Room {
  return useChannel((room) => room, battleId);
}
