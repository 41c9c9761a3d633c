/*
 * Checks how many places a battle pays and what each of them gets. Small builders make partial
 * battles and prize entries, and the prize rows are joined into one string so that places, amounts
 * and order are compared at once.
 */
import { expect, test } from "vitest";
import type { Battle, PrizeDistributionEntry } from "../core/api/battles/types";
import { buildPrizeRows, countPrizeWinners } from "./prizeRows";

const place = (place_number: number, percentage: number, fixed_amount?: number): PrizeDistributionEntry => ({
  recipient_type: "PLACE",
  place_number,
  percentage,
  fixed_amount,
});
/**
 * It has no place number and another recipient type, so its 15 percent must stay out of both the
 * rows and the sum they are divided by.
 */
const platform: PrizeDistributionEntry = { recipient_type: "PLATFORM", percentage: 15, fixed_amount: 10 };
const traders = (count: number) => Array.from({ length: count }, (_, index) => ({ user_id: `u${index}` }));
const battle = (fields: Partial<Battle>) => ({ id: "b1", ...fields }) as Battle;

// The values stand on both sides of each limit: up to 5 traders pay one place, 6 to 9 pay two, and
// 10 pay three.
test.each([
  [5, 1],
  [6, 2],
  [9, 2],
  [10, 3],
  [undefined, 1],
])("without a distribution, %s places to take pay %d", (max_participants, winners) => {
  expect(countPrizeWinners(battle({ max_participants }), false)).toBe(winners);
});

/**
 * The places are out of order on purpose. With two traders the shares 65 and 10 make 75, so first
 * place gets 1000 * 65 / 75, about 867, and the second 133.
 */
const paid = { prize_amount: 1000, prize_distribution: [place(3, 5), place(1, 65), platform, place(2, 10)] };

// A sole share of 0 divides zero by zero; the row is still there, but its reward is expected to be
// blank.
test.each<[string, Partial<Battle>, string]>([
  ["two joined share the whole pool", { ...paid, participants: traders(2) }, "1: $867, 2: $133"],
  ["nobody joined yet", { ...paid, participants: [] }, ""],
  ["no distribution", { prize_amount: 1000, participants: traders(7) }, "1: $500, 2: $300"],
  ["only the platform is paid", { prize_amount: 1000, prize_distribution: [platform] }, ""],
  ["shares of nothing", { prize_amount: 1000, prize_distribution: [place(1, 0)] }, "1: "],
  [
    "a free battle numbers its fixed prizes by position",
    { is_free_battle: true, prize_distribution: [place(1, 0, 0), place(2, 0, 500), place(3, 0, 300)] },
    "1: $500, 2: $300",
  ],
])("prize rows: %s", (_, fields, rows) => {
  expect(
    buildPrizeRows(battle(fields), true)
      .map((row) => `${row.place}: ${row.reward}`)
      .join(", "),
  ).toBe(rows);
});
