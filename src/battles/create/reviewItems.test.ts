/*
 * Checks the review of a battle: how a custom duration is worded, which labels share a group for
 * each battle type and width, and how an opponent is shown.
 */
import { expect, test } from "vitest";
import type { BattleType } from "../../core/api/enums";
import { translator } from "../../i18n/translator";
import { type BattleForm, CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { durationText, reviewGroups } from "./reviewItems";

const form = (changes: Partial<BattleForm>): BattleForm => ({ ...CREATE_BATTLE_DEFAULTS, ...changes });

// Counted from 09:15 on 1 March. Forty seconds contain no whole minute, and an end before the
// start gives a dash.
test.each([
  ["2026-03-02T11:45:00Z", "1 day 2 hours 30 minutes"],
  ["2026-03-01T09:15:40Z", "0 minute"],
  ["2026-03-01T09:00:00Z", "-"],
])("a custom battle until %s lasts %s", (end_date, text) => {
  const custom = form({ duration: "custom", start_date: "2026-03-01T09:15:00Z", end_date });
  expect(durationText(custom, translator.t)).toBe(text);
});

test.each<[BattleType, boolean, string[][]]>([
  [
    "PUBLIC",
    false,
    [
      ["Type", "Entry fee"],
      ["№ of participants", "Duration"],
      ["Start date", "Battle trading market", "Late join entry fee"],
      ["Description"],
    ],
  ],
  [
    "PRIVATE",
    true,
    [
      ["Type", "Entry fee"],
      ["Start date", "Battle trading market", "Late join entry fee", "№ of participants", "Duration"],
      ["Description"],
    ],
  ],
  [
    "DUAL",
    true,
    [
      ["Type"],
      ["Entry fee"],
      ["Quellor's name", "Start date"],
      ["Duration", "Battle trading market"],
      ["Description"],
    ],
  ],
])("the review of a %s battle, narrow: %s", (battle_type, isNarrow, labels) => {
  const { top, below } = reviewGroups(form({ battle_type }), "", isNarrow, translator.t);
  // Both parts are joined into one list of groups before comparing, so the test fixes the groups
  // and their order but not where `top` ends.
  expect([...top, ...below].map((group) => group.map(({ label }) => label))).toEqual(labels);
});

test("an opponent's address stays hidden", () => {
  const quellors_name = { user_id: "1", username: "ann", email: "ann.smith@mail.example" };
  const { below } = reviewGroups(form({ battle_type: "DUAL", quellors_name }), "", false, translator.t);
  // In a dual battle the opponent is the first item of the first group in `below`.
  expect(below[0]?.[0]?.info).toBe("ann ann***@mail.example");
});
