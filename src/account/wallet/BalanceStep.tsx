import type { CSSProperties } from "react";
import type { Step } from "./balanceSteps";
import "./BalanceStep.css";

/** A transaction's step as a line under its row. */
export function BalanceStep({ step }: { step?: Step }) {
  if (!step) return null;
  const { start, size, isLoss } = step;
  return (
    <span
      className={`balance-step ${isLoss ? "balance-step--loss" : ""}`}
      style={{ "--start": start, "--size": size } as CSSProperties}
    />
  );
}
