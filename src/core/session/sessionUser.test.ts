/*
 * Pins when two partly known users count as one, and what a later answer may overwrite.
 */
import { expect, test } from "vitest";
import type { User } from "../api/account/types";
import { isSameUser, withNews } from "./sessionUser";

const ann: Partial<User> = { userId: 7, email: "ann@example.com", username: "ann", avatar: "ann.png" };

// 7 and "7" are compared as text; a userId known to both outweighs equal addresses.
test.each<[Partial<User> | null, boolean]>([
  [{ userId: "7", email: "ann@new.example" }, true],
  [{ userId: 8, email: "ann@example.com" }, false],
  [{ email: "ann@example.com" }, true],
  [{ email: "ben@example.com" }, false],
  [{}, false],
  [null, false],
])("Ann and %o are one: %s", (other, isSame) => {
  expect(isSameUser(ann, other)).toBe(isSame);
});

// Null replaces the avatar, but an empty email or userId does not replace Ann's.
test.each<[unknown, Partial<User>]>([
  [
    { username: "annie", avatar: null },
    { ...ann, username: "annie", avatar: null },
  ],
  [{ email: "", userId: null }, ann],
  [null, ann],
  ["<html>", ann],
])("Ann after the answer %j", (answer, user) => {
  expect(withNews(ann, answer)).toEqual(user);
});
