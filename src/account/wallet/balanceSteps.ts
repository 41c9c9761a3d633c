import type { WalletTransaction } from "../../core/api/wallet/types";

export interface Step {
  /** Where the step begins, between the lowest balance of the list (0) and the highest (1). */
  start: number;
  size: number;
  isLoss: boolean;
}

/**
 * How far each transaction moved the balance. Drawn under the rows, the steps join up to the
 * balance's way through the list. Money that is still under way, or never came, moved nothing.
 */
export function balanceSteps(
  transactions: WalletTransaction[],
): (transaction: WalletTransaction) => Step | undefined {
  const settled = transactions.filter(isSettled);
  const ends = settled.flatMap(({ updatedBalance, amount }) => [updatedBalance, updatedBalance - amount]);
  const lowest = Math.min(...ends);
  const stretch = Math.max(...ends) - lowest;
  return (transaction) => {
    if (!isSettled(transaction) || !stretch) return undefined;
    const { updatedBalance, amount } = transaction;
    const low = Math.min(updatedBalance, updatedBalance - amount);
    return { start: (low - lowest) / stretch, size: Math.abs(amount) / stretch, isLoss: amount < 0 };
  };
}

function isSettled({ status }: WalletTransaction): boolean {
  return status === "Completed" || status === "Approved";
}
