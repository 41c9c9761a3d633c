/*
 * Checks how raw event types become catalogue keys.
 */
import { expect, test } from "vitest";
import { normalizeEventKey } from "./eventLabel";

// "Edited:" is stripped before "Transferred:", so in the reverse order the inner prefix stays in
// the key.
test.each([
  [" game win ", "GAME_WIN"],
  ["Edited: Edited: game win", "GAME_WIN"],
  ["Transferred:referral", "REFERRAL"],
  ["Edited: Transferred: mission  pass", "MISSION_PASS"],
  ["Transferred: Edited: game win", "EDITED:_GAME_WIN"],
])("%o is the event %s", (eventType, key) => {
  expect(normalizeEventKey(eventType)).toBe(key);
});
