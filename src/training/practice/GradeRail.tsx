import type { CSSProperties, ReactNode } from "react";
import { gradeRank } from "./gradeRank";
import "./GradeRail.css";

interface GradeRailProps {
  grade: string | null | undefined;
  /** Carries the class that its screen gives the grade, for the colour. */
  className?: string;
  children?: ReactNode;
}

/** A grade at the end of ticks that run up to it. */
export function GradeRail({ grade, className = "", children }: GradeRailProps) {
  return (
    <span
      className={`grade-rail ${className}`}
      style={{ "--reach": (gradeRank(grade) - 1) / 4 } as CSSProperties}
    >
      {children && <span className="grade-rail__grade figure">{children}</span>}
    </span>
  );
}
