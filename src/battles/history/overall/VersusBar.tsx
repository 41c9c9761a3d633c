import type { CSSProperties } from "react";
import "./VersusBar.css";

/** What was won against what was lost, as one bar; empty where there is neither. */
export function VersusBar({ won, lost }: { won: number; lost: number }) {
  const whole = won + lost;
  const style = { "--won": `${whole ? (won / whole) * 100 : 0}%` } as CSSProperties;
  return <div className={`versus ${whole ? "" : "versus--empty"}`} style={style} aria-hidden="true" />;
}
