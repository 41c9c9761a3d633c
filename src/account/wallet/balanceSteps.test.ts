/*
 * Checks how the balance steps are placed and scaled, and which transactions get none.
 */
import { expect, test } from "vitest";
import type { WalletTransaction } from "../../core/api/wallet/types";
import { balanceSteps } from "./balanceSteps";

const moved = (amount: number, updatedBalance: number, status = "Completed") =>
  ({ amount, updatedBalance, status }) as WalletTransaction;

test("each step begins where the one before it ended", () => {
  // Settled rows span 100 to 300, so the stretch is 200: the loss of 50 runs from 300 down to 250,
  // giving (250 - 100) / 200 = 0.75 and 50 / 200 = 0.25.
  const list = [moved(-50, 250), moved(900, 300, "Failed"), moved(200, 300), moved(0, 100)];
  expect(list.map(balanceSteps(list))).toEqual([
    { start: 0.75, size: 0.25, isLoss: true },
    undefined,
    { start: 0, size: 1, isLoss: false },
    { start: 0, size: 0, isLoss: false },
  ]);
});

test("a balance that never moved has no steps", () => {
  const list = [moved(0, 100)];
  expect(list.map(balanceSteps(list))).toEqual([undefined]);
});
