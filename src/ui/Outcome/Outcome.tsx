/*
 * Lays out an icon, a heading and further content for a finished request; a failure gets the role
 * "alert", which interrupts a screen reader, anything else the politer "status".
 */
import type { ReactNode } from "react";
import "./Outcome.css";

interface OutcomeProps {
  icon: ReactNode;
  isFailure?: boolean;
  title: string;
  children?: ReactNode;
}

/** What became of a request, in place of its form. */
export function Outcome({ icon, isFailure = false, title, children }: OutcomeProps) {
  return (
    <div className={`outcome ${isFailure ? "outcome--failure" : ""}`} role={isFailure ? "alert" : "status"}>
      <span className="outcome__icon" aria-hidden="true">
        {icon}
      </span>
      <h3>{title}</h3>
      {children}
    </div>
  );
}
