import { Fragment } from "react";
import "./CountdownTimer.css";

export interface CountdownPart {
  value: number | string;
  /** Set smaller, behind the value. */
  unit?: string;
  className?: string;
}

interface CountdownProps {
  /** The largest unit first. */
  parts: CountdownPart[];
  hasColons?: boolean;
  className?: string;
}

/** The time left, as the caller counts it. */
export function Countdown({ parts, hasColons = false, className = "" }: CountdownProps) {
  return (
    <span className={`countdown ${className}`} role="timer">
      {parts.map(({ value, unit, className }, index) => (
        <Fragment key={index}>
          {index > 0 && (hasColons ? <span className="countdown__separator">:</span> : " ")}
          <span className={className}>
            {value}
            {unit && <span className="countdown__unit">{unit}</span>}
          </span>
        </Fragment>
      ))}
    </span>
  );
}
