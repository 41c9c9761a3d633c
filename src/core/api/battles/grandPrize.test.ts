/*
 * Runs both grand prize functions on the same battle, so that each row shows where the list and
 * the battle's own page agree or differ.
 */
import { expect, test } from "vitest";
import { detailGrandPrize, lobbyGrandPrize } from "./grandPrize";
import type { Battle, PrizeDistributionEntry } from "./types";

const place = (fixed_amount?: number): PrizeDistributionEntry => ({
  recipient_type: "PLACE",
  percentage: 0,
  fixed_amount,
});
const platform: PrizeDistributionEntry = { recipient_type: "PLATFORM", percentage: 15, fixed_amount: 10 };
/**
 * The places add up to 100 + 50 + 25 + 0 = 175; the platform's 10 makes it 185, which only the
 * lobby counts.
 */
const fixed = [place(100), place(50), place(25), place(), platform];

test.each<[string, Partial<Battle>, inLobby: number, onItsPage: number]>([
  ["free, with fixed prizes", { is_free_battle: true, prize_distribution: fixed, prize_amount: 9 }, 185, 175],
  ["free, without amounts", { is_free_battle: true, prize_distribution: [place()], prize_amount: 9 }, 9, 9],
  ["paid, with fixed amounts", { prize_distribution: fixed, prize_amount: 1000 }, 185, 1000],
  ["nothing known", {}, 0, 0],
])("the grand prize of a battle: %s", (_, battle, inLobby, onItsPage) => {
  expect([lobbyGrandPrize(battle), detailGrandPrize(battle)]).toEqual([inLobby, onItsPage]);
});
