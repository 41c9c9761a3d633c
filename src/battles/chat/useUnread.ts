import { useEffect, useRef, useState } from "react";
import type { ChatMessage } from "../../core/live/battleChat";
import { deviceStorage } from "../../core/storage/browserStorage";
import { playMessageChime } from "./playMessageChime";
import { newFromOthers, seenUpTo } from "./unread";

const CHAT_LAST_SEEN_PREFIX = "chat_last_seen_";

interface Chat {
  battleId: string;
  userId: string | number | undefined;
  messages: ChatMessage[];
  isLoading: boolean;
  isOpen: boolean;
}

/**
 * How many messages of others have come since the user last had the chat open, on an earlier
 * visit or on this one. Those that come while it is closed are heard as well.
 */
export function useUnread({ battleId, userId, messages, isLoading, isOpen }: Chat): number {
  const lastSeenKey = CHAT_LAST_SEEN_PREFIX + battleId;
  const [seen, setSeen] = useState<ChatMessage[]>();
  if (messages.length > 0 && (isOpen ? seen !== messages : !seen)) {
    setSeen(isOpen ? messages : seenUpTo(messages, deviceStorage.get(lastSeenKey)));
  }

  const lastId = messages.at(-1)?.id;
  useEffect(() => {
    if (isOpen && lastId) deviceStorage.set(lastSeenKey, lastId);
  }, [isOpen, lastId, lastSeenKey]);

  const heard = useRef<ChatMessage[]>(undefined);
  useEffect(() => {
    const earlier = heard.current;
    if (!isLoading) heard.current = messages;
    if (earlier && !isOpen && newFromOthers(earlier, messages, userId).length > 0) void playMessageChime();
  }, [messages, isLoading, isOpen, userId]);

  return isOpen || !seen ? 0 : newFromOthers(seen, messages, userId).length;
}
