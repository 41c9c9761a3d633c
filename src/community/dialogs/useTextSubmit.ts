import { type KeyboardEvent, useState } from "react";

interface TextSubmitOptions {
  maxLength: number;
  /** Whether an empty text may be sent. */
  canBeEmpty?: boolean;
  /** False keeps the dialog open, with the text as it was typed. */
  onSubmit: (text: string) => Promise<boolean>;
  onClose: () => void;
}

/** The text of a reply or a comment, from the first key to the moment when it is safely sent. */
export function useTextSubmit({ maxLength, canBeEmpty = false, onSubmit, onClose }: TextSubmitOptions) {
  const [text, setText] = useState("");
  const [isSubmitting, setIsSubmitting] = useState(false);
  const canSubmit = !isSubmitting && (canBeEmpty || text.trim() !== "");

  async function submit() {
    if (!canSubmit) return;
    setIsSubmitting(true);
    const isSent = await onSubmit(text.trim());
    setIsSubmitting(false);
    if (isSent) onClose();
  }

  return {
    text,
    isSubmitting,
    canSubmit,
    submit,
    field: {
      ref: focusField,
      value: text,
      readOnly: isSubmitting,
      onChange: ({ target }: { target: HTMLTextAreaElement }) => setText(target.value.slice(0, maxLength)),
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
