/*
 * A form that sends an answer to a support ticket. Submitting locks it and sends the trimmed text;
 * success clears the field and gives the focus back, and any outcome unlocks it.
 */
import { type FormEvent, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useSendSupportMessage } from "../../../core/api/support/supportQueries";
import { MessageField } from "../../../ui/MessageField/MessageField";
import "./AnswerForm.css";

interface AnswerFormProps {
  ticketId: string | number;
  /**
   * Lets the parent hold back sending, whatever has been typed.
   */
  isReady: boolean;
}

export function AnswerForm({ ticketId, isReady }: AnswerFormProps) {
  const { t } = useTranslation();
  const input = useRef<HTMLInputElement>(null);
  const [text, setText] = useState("");
  // At once: the mutation's own flag comes a moment later, and a second Enter might come before it.
  const [isSending, setSending] = useState(false);
  const { mutate: send } = useSendSupportMessage();
  const canSend = isReady && !isSending && text.trim() !== "";

  function submit(event: FormEvent) {
    event.preventDefault();
    // Guards the submit itself, because it is the form's event that sends and not a particular
    // button.
    if (!canSend) return;
    setSending(true);
    send(
      { ticketId, text: text.trim() },
      {
        onSuccess() {
          // What was typed meanwhile stays.
          setText((current) => (current === text ? "" : current));
          // Waits for the next frame, so that the state updates around it can be rendered before
          // the focus moves.
          requestAnimationFrame(() => input.current?.focus());
        },
        // Runs after a failure too; the text is still in the field then and can be sent again.
        onSettled: () => setSending(false),
      },
    );
  }

  return (
    <form className="answer-form" onSubmit={submit}>
      <MessageField
        ref={input}
        placeholder={t("customerSupport.typeYourAnswer")}
        text={text}
        onChange={setText}
        canSend={canSend}
      />
    </form>
  );
}
