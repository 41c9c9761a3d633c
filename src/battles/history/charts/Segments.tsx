import "./Segments.css";

interface SegmentsProps<Value extends string> {
  options: { value: Value; label: string }[];
  value: Value;
  /** Also called for the option that is chosen already. */
  onChoose: (value: Value) => void;
}

/** A few short choices in one frame. */
export function Segments<Value extends string>({ options, value, onChoose }: SegmentsProps<Value>) {
  return (
    <div className="segments">
      {options.map((option) => (
        <button
          key={option.value}
          type="button"
          aria-pressed={option.value === value}
          onClick={() => onChoose(option.value)}
        >
          {option.label}
        </button>
      ))}
    </div>
  );
}
