/*
 * Checks the username rules with their English messages, and the counting and cutting of names.
 */
import { expect, test } from "vitest";
import { translator } from "../../i18n/translator";
import { countGraphemes, truncateGraphemes } from "./nameRules";
import { usernameSchema } from "./usernameRules";

test.each([
  ["", "User name is required"],
  ["ab", "Username must be at least 3 characters"],
  ["a b", "Username can only contain letters, numbers, and underscores"],
  ["jörg", "Username can only contain letters, numbers, and underscores"],
  ["fourteen_chars", undefined],
  ["fifteen_letters", "Username must be at most 14 characters"],
])("username %j", (userName, message) => {
  const { error } = usernameSchema(translator.t).safeParse({ userName });
  // An empty name breaks three rules at once, so this also pins their order. An undefined message
  // means that the name passed.
  expect(error?.issues[0]?.message).toBe(message);
});

// The last two texts have more than eight code units but only three visible characters, so the cut
// leaves them whole.
test.each([
  [undefined, 0, ""],
  ["Maximilian", 10, "Maximili"],
  ["👩‍👩‍👧‍👦é🇳🇱", 3, "👩‍👩‍👧‍👦é🇳🇱"],
  ["नमस्ते", 3, "नमस्ते"],
])("characters of %j", (text, count, cut) => {
  expect(countGraphemes(text)).toBe(count);
  expect(truncateGraphemes(text, 8)).toBe(cut);
});
