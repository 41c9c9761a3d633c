import type { ReactNode } from "react";
import "./GradeRail.css";

/** A grade at the end of ticks that run up to it. The class that its screen gives a grade decides how far. */
export function GradeRail({ className = "", children }: { className?: string; children?: ReactNode }) {
  return (
    <span className={`grade-rail ${className}`}>
      {children && <span className="grade-rail__grade figure">{children}</span>}
    </span>
  );
}
