/*
 * Runs battleFlags and battleAction together over a table of battles, where a row holds a name,
 * the fields that matter and the expected action. A separate test covers the flags without a user.
 */
import { expect, test, vi } from "vitest";
import type { Battle } from "../../core/api/battles/types";
import { battleAction, battleFlags } from "./battleFlags";

const NOW = "2026-05-01T10:00:00.000Z";
/**
 * The cast lets a case leave out fields, so the rows also show how missing ones are treated.
 */
const battle = (changes: Partial<Battle>) => ({ id: "b1", name: "Gold rush", ...changes }) as Battle;
const traders = (...ids: string[]) => ids.map((user_id) => ({ user_id }));

test.each<[string, Partial<Battle>, string]>([
  [
    "a participant before the start",
    { battle_status: "UPCOMING", participants: traders("1") },
    "waitForStart",
  ],
  ["a participant of a running battle", { battle_status: "ACTIVE", participants: traders("1") }, "goToArena"],
  ["anybody before the start", { battle_status: "UPCOMING", participants: traders("2") }, "join"],
  ["a full battle", { battle_status: "UPCOMING", participants: traders("2"), max_participants: 1 }, "closed"],
  ["a limit of 0", { battle_status: "UPCOMING", max_participants: 0 }, "closed"],
  ["a running battle", { battle_status: "ACTIVE" }, "closed"],
  ["late join without an end", { battle_status: "ACTIVE", late_join: true }, "closed"],
  ["the last instant", { battle_status: "ACTIVE", late_join: true, late_join_ends_at: NOW }, "lateJoin"],
])("%s: %s", (_, changes, action) => {
  // With the clock held at NOW, the row whose late join ends at NOW proves that the end still
  // belongs to the window.
  vi.useFakeTimers({ now: new Date(NOW) });
  // The user is the number 1 while participants carry "1", so the comparison across types is
  // covered too.
  expect(battleAction(battleFlags(battle(changes), 1), changes.late_join_ends_at)).toBe(action);
  vi.useRealTimers();
});

test("without a user nobody has joined, whatever the record lacks", () => {
  // Neither the missing user nor the missing user_id may pass as a match for the other.
  expect(battleFlags(battle({ participants: [{} as never] }), undefined)).toMatchObject({
    isJoined: false,
    isMyBattle: false,
  });
});
