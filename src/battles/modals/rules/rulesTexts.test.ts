/*
 * Checks the battle rule texts with the real translator: prize shares, starting equity and the
 * policy's split into label and body. The battles are partial objects cast to Battle, so a field
 * that a case leaves out is undefined.
 */
import { expect, test } from "vitest";
import type { Battle, PrizeDistributionEntry } from "../../../core/api/battles/types";
import { loadAllTexts, translator } from "../../../i18n/translator";
import { prizeShares, splitPolicy, startingEquity } from "./rulesTexts";

// The expected prize texts come from the translations, so these must be loaded before the tests
// run.
await loadAllTexts();

const place = (place_number: number, percentage: number, fixed_amount?: number): PrizeDistributionEntry => ({
  recipient_type: "PLACE",
  place_number,
  percentage,
  fixed_amount,
});
const platform: PrizeDistributionEntry = { recipient_type: "PLATFORM", percentage: 20 };

// Without places the split is 50, 30 and 20 percent. Places are sorted by number and cut to three,
// so of 65, 10, 5, 3 and 2 the last two drop out. In the free battle the place with amount 0 is
// skipped, and place 2 with its $200 becomes 1st.
test.each<[string, Partial<Battle>, string]>([
  ["no distribution", {}, "1st: 50% | 2nd: 30% | 3rd: 20%"],
  ["no places", { prize_distribution: [platform] }, "1st: 50% | 2nd: 30% | 3rd: 20%"],
  ["one place", { prize_distribution: [place(1, 80), platform] }, "1st: 80%"],
  ["places out of order", { prize_distribution: [place(2, 10), place(1, 65)] }, "1st: 65% | 2nd: 10%"],
  [
    "five places",
    { prize_distribution: [65, 10, 5, 3, 2].map((percent, index) => place(index + 1, percent)) },
    "1st: 65% | 2nd: 10% | 3rd: 5%",
  ],
  [
    "a free battle, numbered by position",
    { is_free_battle: true, prize_distribution: [place(1, 0, 0), place(2, 0, 200), place(3, 0, 100)] },
    "1st: $200 | 2nd: $100",
  ],
  [
    "no entry fee and no amounts",
    { entry_fee: 0, prize_distribution: [place(1, 100)] },
    "1st: $0 | 2nd: $0 | 3rd: $0",
  ],
])("prizes with %s", (_, battle, text) => {
  const shares = prizeShares(battle as Battle, translator.t);
  expect(shares.map((share) => share.text).join(" | ")).toBe(text);
});

// stating_equity goes before equity, so 25,000 wins over 1. A zero counts as not set and gives
// $10,000.
test.each([
  [{ stating_equity: 25_000, equity: 1 }, "$25,000"],
  [{ equity: 5000 }, "$5,000"],
  [{ stating_equity: 0 }, "$10,000"],
])("starting equity of %o", (battle, text) => {
  expect(startingEquity(battle as Battle)).toBe(text);
});

// Only the first colon splits, and a colon with nothing after it makes no label.
test.each([
  ["Policy: Fees: none.", "Policy:", "Fees: none."],
  ["No policy", "", "No policy"],
  ["Ends in a colon:", "", "Ends in a colon:"],
])("splits %j", (text, label, body) => {
  expect(splitPolicy(text)).toEqual({ label, body });
});
