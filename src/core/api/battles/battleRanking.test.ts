/*
 * Watches rankingQuery through a QueryObserver under fake timers and records at which second the
 * figures are requested. Each case sets the battle's state and the metrics, then compares the
 * repeats with the expected list.
 */
import { QueryObserver } from "@tanstack/react-query";
import { expect, test, vi } from "vitest";
import { queryClient } from "../../queryClient";
import { rankingQuery } from "./battleRanking";
import { battleService } from "./battleService";
import type { Battle, BattleParticipant, ParticipantMetrics } from "./types";

const NOW = new Date("2026-05-01T10:00:00.000Z");
/**
 * Each pause is five seconds plus the time already waited: 5, then 10 more makes 15, then 20 more
 * makes 35. After 155 the pause would be 160, but it is cut to 145 so that the last try falls at
 * 300.
 */
const UNTIL_TOLD = [5, 15, 35, 75, 155, 300];

const winner = (battleReward: number) =>
  [{ pzqUserId: "ana", userInfo: { battleReward } }] as ParticipantMetrics[];
const past = (minutesAgo: number, prize_amount: number): Partial<Battle> => ({
  battle_status: "PAST",
  end_date: new Date(NOW.getTime() - minutesAgo * 60_000).toISOString(),
  prize_amount,
});

test.each<[string, Partial<Battle>, ParticipantMetrics[], number[]]>([
  ["somebody who fights has no figures", { battle_status: "ACTIVE" }, [], UNTIL_TOLD],
  ["everybody who fights has figures", { battle_status: "ACTIVE" }, winner(0), []],
  ["nobody has won the prize yet", past(0, 100), winner(0), UNTIL_TOLD],
  ["somebody has won the prize", past(0, 100), winner(80), []],
  ["there is no prize", past(0, 0), winner(0), []],
  ["the end is long ago", past(6, 100), winner(0), []],
])("%s: asked again after the seconds %j", async (name, changes, metrics, expected) => {
  // The clock starts at zero milliseconds, so the random part of the pause is nothing and the
  // seconds come out whole.
  vi.useFakeTimers({ now: NOW });
  vi.spyOn(battleService, "getBattleParticipants").mockResolvedValue([
    { userId: "ana" } as BattleParticipant,
  ]);
  const tries: number[] = [];
  vi.spyOn(battleService, "getParticipantMetrics").mockImplementation(async () => {
    tries.push((Date.now() - NOW.getTime()) / 1000);
    return metrics;
  });

  // The case's name serves as id and gives each case its own cache entry.
  const battle = { id: name, ...changes } as Battle;
  const leave = new QueryObserver(queryClient, rankingQuery(battle)).subscribe(() => {});
  await vi.advanceTimersByTimeAsync(20 * 60_000);
  leave();
  vi.useRealTimers();
  // Leaves out the first request, made on subscribing.
  expect(tries.slice(1)).toEqual(expected);
});
