import "./BattleMoment.css";

interface BattleMomentProps {
  phase: "before" | "soon" | "during" | "after";
}

/** A battle's life as ticks, under a modal's title. Lit is the time that the modal is about. */
export function BattleMoment({ phase }: BattleMomentProps) {
  return <div className={`moment moment--${phase}`} aria-hidden="true" />;
}
