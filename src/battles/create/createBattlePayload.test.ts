/*
 * Checks the request fields that are derived from the form: the end of a preset, the duration text
 * of a custom battle and the cover.
 */
import { expect, test } from "vitest";
import { type BattleForm, CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { createBattlePayload } from "./createBattlePayload";

/**
 * Six hours later is 16:00 the same day; 09:00 the next day is 23 hours away.
 */
const START = "2026-03-01T10:00:00.000Z";

test.each<[string, Partial<BattleForm>, object]>([
  ["a preset", { duration: "6 hours" }, { duration: "6 hours", end_date: "2026-03-01T16:00:00.000Z" }],
  [
    "a chosen end",
    { duration: "custom", end_date: "2026-03-02T09:00:00.000Z" },
    { duration: "23 hours", end_date: "2026-03-02T09:00:00.000Z" },
  ],
  ["a default cover", { battle_cover: "1.png" }, { battle_cover: "1.png" }],
  ["a picture that follows", { battle_cover: new File([], "cover.png") }, { battle_cover: "" }],
])("%s", (_, changes, sent) => {
  // Only the listed keys are compared.
  expect(createBattlePayload({ ...CREATE_BATTLE_DEFAULTS, start_date: START, ...changes })).toMatchObject(
    sent,
  );
});
