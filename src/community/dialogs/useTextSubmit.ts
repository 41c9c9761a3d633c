import { type KeyboardEvent, useState } from "react";
import { useRuledText } from "../../ui/Field/useRuledText";
import { keepDraft, readDraft } from "./textDrafts";

interface TextSubmitOptions {
  /** What the text is written to, in words that no other text has. */
  draftName: string;
  maxLength: number;
  /** Whether an empty text may be sent. */
  canBeEmpty?: boolean;
  /** False keeps the dialog open, with the text as it was typed. */
  onSubmit: (text: string) => Promise<boolean>;
  onClose: () => void;
}

/**
 * The text of a reply or a comment, from the first key to the moment when it is safely sent or its
 * writer closes the dialog. Whoever leaves the page meanwhile finds it again in the next dialog.
 */
export function useTextSubmit({
  draftName,
  maxLength,
  canBeEmpty = false,
  onSubmit,
  onClose,
}: TextSubmitOptions) {
  const [text, setText] = useState(() => readDraft(draftName));
  const [isSubmitting, setIsSubmitting] = useState(false);
  const canSubmit = !isSubmitting && (canBeEmpty || text.trim() !== "");

  function write(next: string) {
    setText(next);
    keepDraft(draftName, next);
  }

  const typed = useRuledText<HTMLTextAreaElement>(text, (next) => write(next.slice(0, maxLength)));

  function close() {
    keepDraft(draftName, "");
    onClose();
  }

  async function submit() {
    if (!canSubmit) return;
    setIsSubmitting(true);
    // Once sent it stays busy: the dialog may take a moment to go.
    if (await onSubmit(text.trim())) close();
    else setIsSubmitting(false);
  }

  return {
    text,
    isSubmitting,
    canSubmit,
    submit,
    dismiss: () => !isSubmitting && close(),
    field: {
      ref: focusField,
      ...typed,
      "data-typed": text !== "" || undefined,
      readOnly: isSubmitting,
      onKeyDown: (event: KeyboardEvent) => {
        if (event.key !== "Enter" || !(event.ctrlKey || event.metaKey)) return;
        event.preventDefault();
        void submit();
      },
    },
  };
}

function focusField(field: HTMLTextAreaElement | null): void {
  field?.focus();
}
