import { type KeyboardEvent, useState } from "react";
import { useSessionStore } from "../../core/session/sessionStore";
import { useRuledText } from "../../ui/Field/useRuledText";
import { keepDraft, putDraftBack, useDraft } from "./textDrafts";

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
 * writer closes the dialog. Whoever leaves the page meanwhile finds it again in the next dialog, unless it
 * is on its way.
 */
export function useTextSubmit({
  draftName,
  maxLength,
  canBeEmpty = false,
  onSubmit,
  onClose,
}: TextSubmitOptions) {
  const draft = useDraft(draftName);
  /** The text that was sent or given up: it is no draft any more, but shows until the dialog has gone. */
  const [taken, setTaken] = useState<string | null>(null);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const text = taken ?? draft;
  const canSubmit = !isSubmitting && (canBeEmpty || text.trim() !== "");

  const typed = useRuledText<HTMLTextAreaElement>(text, (next) =>
    keepDraft(draftName, next.slice(0, maxLength)),
  );

  function take() {
    setTaken(text);
    keepDraft(draftName, "");
  }

  async function submit() {
    if (!canSubmit) return;
    take();
    setIsSubmitting(true);
    // Once sent it stays busy: the dialog may take a moment to go.
    if (await onSubmit(text.trim())) return onClose();
    // After signing out it must not wait for the next account.
    if (useSessionStore.getState().accessToken) putDraftBack(draftName, text);
    setTaken(null);
    setIsSubmitting(false);
  }

  function dismiss() {
    if (!isSubmitting) take();
    onClose();
  }

  return {
    text,
    isSubmitting,
    canSubmit,
    submit,
    dismiss,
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
  field?.setSelectionRange(field.value.length, field.value.length);
}
