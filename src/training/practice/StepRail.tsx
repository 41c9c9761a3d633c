import type { CSSProperties } from "react";
import "./StepRail.css";

interface StepRailProps {
  done: number;
  steps: number;
  /** The steps are battles that open a level, not scenarios passed in it. */
  isBattles?: boolean;
}

/** One step for each scenario or battle, those done filled. The figures stand beside it as text. */
export function StepRail({ done, steps, isBattles }: StepRailProps) {
  return (
    <span
      className={isBattles ? "step-rail step-rail--battles" : "step-rail"}
      style={{ "--steps": Math.max(steps, 1), "--done": Math.min(done, steps) } as CSSProperties}
      aria-hidden
    />
  );
}
