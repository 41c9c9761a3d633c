/*
 * Draws one figure as a dt and dd pair, so it has to stand inside a dl; the empty default of
 * colorClass keeps the word "undefined" out of the class name.
 */
import type { ReactNode } from "react";
import "./ProgressDashboard.css";
import "../../../ui/caption.css";

interface ProgressStatCardProps {
  icon: ReactNode;
  label: string;
  value: string | number;
  colorClass?: string;
}

export function ProgressStatCard({ icon, label, value, colorClass = "" }: ProgressStatCardProps) {
  return (
    <div className={`progress-stat-card ${colorClass}`}>
      <dt className="caption">
        {icon}
        {label}
      </dt>
      <dd className="figure">{value}</dd>
    </div>
  );
}
