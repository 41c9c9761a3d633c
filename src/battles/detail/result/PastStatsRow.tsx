import type { ReactNode } from "react";
import { formatCurrency } from "../../../core/format/money";
import "./PastBattleResult.css";

interface PastStat {
  name: string;
  value: number;
  /** What the value has to reach to count as a gain. */
  start?: number;
  /** Money has two decimals, points are whole. */
  kind: "money" | "points";
  icon?: ReactNode;
}

export function PastStatsRow({ items }: { items: PastStat[] }) {
  return (
    <dl className="result__stats">
      {items.map(({ name, value, start = 0, kind, icon }) => (
        <div key={name}>
          <dt>{name}:</dt>
          <dd>
            {icon}
            <span className={`figure figure--${value >= start ? "profit" : "loss"}`}>
              {value >= 0 && "+"} {kind === "money" ? formatCurrency({ value, showCurrency: false }) : value}
            </span>
          </dd>
        </div>
      ))}
    </dl>
  );
}
