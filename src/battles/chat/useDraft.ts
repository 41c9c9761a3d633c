import { useState } from "react";
import type { ChatMessage, useChatSocket } from "../../core/live/battleChat";
import { isFrom, newSince } from "./unread";

const LONGEST_MESSAGE = 255;

interface Sent {
  texts: string[];
  /** The messages when the first of the texts was sent. */
  before: ChatMessage[];
  /** The messages when the connection broke, if it has. */
  atBreak?: ChatMessage[];
}

/**
 * The text being written. It leaves the field when it is sent, and comes back when the connection
 * breaks and the chat turns out not to have got it.
 */
export function useDraft(
  { messages, isConnected, isLoading, sendNewMessage }: ReturnType<typeof useChatSocket>,
  userId: string | number | undefined,
) {
  const [text, setText] = useState("");
  const [sent, setSent] = useState<Sent>();

  if (sent) {
    const arrived = newSince(sent.before, messages).filter((message) => isFrom(userId, message)).length;
    if (arrived >= sent.texts.length) {
      setSent(undefined);
    } else if (!isConnected && !sent.atBreak) {
      setSent({ ...sent, atBreak: messages });
    } else if (isConnected && sent.atBreak && sent.atBreak !== messages) {
      setSent(undefined);
      setText([...sent.texts.slice(arrived), text].join(" ").trim());
    }
  }

  const surplus = Math.max(0, text.length - LONGEST_MESSAGE);
  const canSend = text !== "" && surplus === 0 && isConnected && !isLoading;
  return {
    text,
    setText,
    /** How many characters there are too many. */
    surplus,
    canSend,
    send() {
      if (!canSend || !sendNewMessage(text)) return;
      setSent({ before: messages, ...sent, texts: [...(sent?.texts ?? []), text.trim()] });
      setText("");
    },
  };
}

export type Draft = ReturnType<typeof useDraft>;
