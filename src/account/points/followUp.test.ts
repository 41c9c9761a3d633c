/*
 * Checks the text, target and session check of follow-up actions.
 */
import { expect, test } from "vitest";
import { endsSession, followUpPath, getCleanCtaText } from "./followUp";

// The id is the part between the first and second colon, and its slash is encoded so that it
// cannot change the path. An empty id gives "", no colon gives undefined.
test.each([
  ["Battle: 42", "Battle", "/battles/42"],
  ["Battle: aB-7: late", "Battle", "/battles/aB-7"],
  ["Battle: ../profile", "Battle", "/battles/..%2Fprofile"],
  ["Community page: weekly contest", "Community page", "/community"],
  ["Battle:", "Battle", ""],
  ["Open battle", "Open battle", undefined],
])("%o reads %o and leads to %o", (action, text, path) => {
  expect([getCleanCtaText(action), followUpPath(action)]).toEqual([text, path]);
});

test("only a closed session logs out", () => {
  expect(["Close session", "Open battle"].map(endsSession)).toEqual([true, false]);
});
