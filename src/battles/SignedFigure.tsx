import { formatCurrency } from "../core/format/money";

interface SignedFigureProps {
  value: number | null | undefined;
  /** The amount as text, where it is not one in dollars and cents. */
  text?: string;
}

/** A gain with its "+" or a loss; nothing at all counts as a gain. */
export function SignedFigure({ value, text }: SignedFigureProps) {
  const amount = value ?? 0;
  const isGain = amount >= 0;
  return (
    <span className={`figure figure--${isGain ? "profit" : "loss"}`}>
      {isGain && "+"}
      {text ?? formatCurrency({ value: amount })}
    </span>
  );
}
