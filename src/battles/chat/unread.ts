import type { ChatMessage } from "../../core/live/battleChat";

type UserId = string | number | undefined;

/** Ids travel as texts and as numbers. */
export function isFrom(userId: UserId, message: ChatMessage): boolean {
  return String(message.userId) === String(userId);
}

/** The messages up to the last one that the user has seen; none when it is not there any more. */
export function seenUpTo(messages: ChatMessage[], lastSeenId: string | null): ChatMessage[] {
  return messages.slice(0, messages.findIndex(({ id }) => id === lastSeenId) + 1);
}

/** The messages that are not among the earlier ones, whatever has been deleted since. */
export function newSince(earlier: ChatMessage[], messages: ChatMessage[]): ChatMessage[] {
  const known = new Set(earlier.map(({ id }) => id));
  return messages.filter(({ id }) => !known.has(id));
}

/** The messages of others that are not among the earlier ones. */
export function newFromOthers(
  earlier: ChatMessage[],
  messages: ChatMessage[],
  userId: UserId,
): ChatMessage[] {
  return newSince(earlier, messages).filter((message) => !isFrom(userId, message));
}
