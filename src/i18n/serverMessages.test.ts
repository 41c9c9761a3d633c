/*
 * Runs server messages through `localiseServerMessage` with the real translator in English, so the
 * expected texts are the catalogue's own.
 */
import { expect, test } from "vitest";
import { localiseServerMessage } from "./serverMessages";
import { translator } from "./translator";

const LIMIT = "You have reached the daily conversion limit.";

// "1 hour 5 minutes" is taken apart and joined again with "and", while "soon" has no number and
// stays as it came. "Too many codes" also asks to try again but says nothing of converting, so it
// passes unchanged.
test.each([
  ["Insufficient balance for this operation", "Not enough credits on your balance"],
  ["Email_address_invalid", "Invalid email"],
  [
    "You can only convert points once every 24 hours. Please try again in 1 hour 5 minutes.",
    `${LIMIT} Please try again in 1 hour and 5 minutes.`,
  ],
  [
    "Points conversion is resting. Please try again in 45 minutes.",
    `${LIMIT} Please try again in 45 minutes.`,
  ],
  [
    "You can only convert points once every day. Please try again in soon.",
    `${LIMIT} Please try again in soon.`,
  ],
  ["You can only convert points once every 24 hours", LIMIT],
  ["Too many codes. Please try again in 2 minutes.", "Too many codes. Please try again in 2 minutes."],
  [" Something Else ", " Something Else "],
  ["", "Unknown error"],
  [undefined, "Unknown error"],
])("%s", (message, text) => {
  expect(localiseServerMessage(message, translator.t)).toBe(text);
});
