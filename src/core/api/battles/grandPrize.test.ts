import { expect, test } from "vitest";
import { grandPrize } from "./grandPrize";

test.each([
  [{ prize_distribution: [{ fixed_amount: 100 }, {}, { fixed_amount: 50 }], prize_amount: 9 }, 150],
  [{ prize_distribution: [{ fixed_amount: 0 }], prize_amount: 500 }, 500],
  [{}, 0],
])("grandPrize(%o) is %d", (battle, prize) => {
  expect(grandPrize(battle)).toBe(prize);
});
