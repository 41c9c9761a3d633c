/*
 * Shows a question as a button and its answer in a panel below. Whether it is open is the parent's
 * to decide; a click only reports back.
 */
import { ChevronDown } from "lucide-react";
import { useId } from "react";
import type { FaqItem } from "../../../core/api/support/types";
import "./FaqEntry.css";

interface FaqEntryProps {
  entry: FaqItem;
  isOpen: boolean;
  onToggle: () => void;
}

export function FaqEntry({ entry, isOpen, onToggle }: FaqEntryProps) {
  // The closed panel stays in the document, so aria-controls has a target; inert keeps its
  // focusable answer out of the tab order.
  const id = useId();
  return (
    <section className="faq-entry">
      <h3>
        <button
          type="button"
          className="faq-entry__question"
          aria-expanded={isOpen}
          aria-controls={id}
          onClick={onToggle}
        >
          {entry.question}
          <ChevronDown className="icon" />
        </button>
      </h3>
      <div id={id} className="faq-entry__panel" inert={!isOpen}>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a long answer scrolls, by keyboard too */}
        <p className="faq-entry__answer" tabIndex={0}>
          {entry.answer}
        </p>
      </div>
    </section>
  );
}
