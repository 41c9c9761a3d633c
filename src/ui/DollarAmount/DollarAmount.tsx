import { splitAmount } from "../../core/format/money";

/** A leading figure in dollars, its cents set smaller. */
export function DollarAmount({ value }: { value: number }) {
  const { intPart, decPart } = splitAmount(value);
  return (
    <span className="figure">
      ${intPart}
      <small>.{decPart}</small>
    </span>
  );
}
