/*
 * Checks how texts are cut into tags and plain parts, with tags shown in square brackets.
 */
import { expect, test } from "vitest";
import { hashtagName, splitHashtags } from "./hashtags";

const show = (text: string) =>
  splitHashtags(text)
    .map((part) => (part.isHashtag ? `[${part.text}]` : part.text))
    .join("|");

// In "#one#two" the second sign follows a letter, so it starts no tag; \w covers ASCII letters
// only, so "é" ends one.
test.each([
  ["", ""],
  ["plain", "plain"],
  ["#GOLD rises #24 c#sharp", "[#GOLD]| rises |[#24]| c#sharp"],
  ["#one#two", "[#one]|#two"],
  ["#café", "[#caf]|é"],
  ["line\n#next, end", "line\n|[#next]|, end"],
  ["<b>#no</b> #yes", "<b>#no</b> |[#yes]"],
])("%j is split into %j", (text, parts) => {
  expect(show(text)).toBe(parts);
});

test("a tag is looked up in lower case without its sign", () => {
  expect(hashtagName("#GoLD")).toBe("gold");
});
