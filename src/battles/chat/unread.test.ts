import { expect, test } from "vitest";
import type { ChatMessage } from "../../core/live/battleChat";
import { newFromOthers, seenUpTo } from "./unread";

/** "a1 b2" is message 1 by a and message 2 by b. */
const chat = (text: string): ChatMessage[] =>
  text
    .split(" ")
    .filter(Boolean)
    .map((id) => ({ id, content: "hi", sender: "", userId: id.charAt(0), creatorId: "" }));

const ids = (messages: ChatMessage[]) => messages.map(({ id }) => id).join(" ");

test.each([
  ["a first visit", null, "b1 a2 b3", "b1 b3"],
  ["an earlier visit", "a2", "b1 a2 b3", "b3"],
  ["all seen", "b3", "b1 a2 b3", ""],
  ["the last seen message deleted", "b9", "b1 a2 b3", "b1 b3"],
])("unread after %s", (_, lastSeenId, messages, expected) => {
  const all = chat(messages);
  expect(ids(newFromOthers(seenUpTo(all, lastSeenId), all, "a"))).toBe(expected);
});

test.each([
  ["a message of another", "b1", "b1 b2", "b2"],
  ["an own message", "b1", "b1 a2", ""],
  ["the last one deleted", "b1 b2", "b1", ""],
  ["several after a break", "b1 b2", "b2 c3 a4 c5", "c3 c5"],
])("new: %s", (_, earlier, messages, expected) => {
  expect(ids(newFromOthers(chat(earlier), chat(messages), "a"))).toBe(expected);
});
