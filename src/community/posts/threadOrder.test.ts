/*
 * Pins down the order of nested replies and the end of a circle among them, comparing ids as one
 * string.
 */
import { expect, test } from "vitest";
import type { CommunityPost } from "../../core/api/community/types";
import { answersTo, descendantsOf } from "./threadOrder";

/**
 * Reads as answer to target: `b: "a"` makes b a reply to a. Only the two fields that the ordering
 * reads are filled.
 */
const thread = (answers: Record<string, string>) =>
  Object.entries(answers).map(([id, reply_to_id]) => ({ id, reply_to_id }) as CommunityPost);
const ids = (replies: CommunityPost[]) => replies.map(({ id }) => id).join(" ");

test("each answer is followed at once by its own", () => {
  const replies = thread({ a: "post", b: "a", c: "post", d: "a", e: "b", f: "e", lost: "gone" });
  expect(ids(answersTo("post", replies))).toBe("a c");
  expect(ids(descendantsOf("a", replies))).toBe("b e f d");
});

test("replies that answer each other come to an end", () => {
  expect(ids(descendantsOf("a", thread({ a: "b", b: "a" })))).toBe("b a");
});
