import "./Spinner.css";

/** A turning ring. The label is for screen readers; without one the ring is decoration. */
export function Spinner({ label }: { label?: string }) {
  return (
    <>
      <span className="spinner" aria-hidden="true" />
      {label && <span className="visually-hidden">{label}</span>}
    </>
  );
}
