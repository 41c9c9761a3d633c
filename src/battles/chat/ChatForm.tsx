import { SendHorizontal } from "lucide-react";
import { type FormEvent, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { IconButton } from "../../ui/IconButton/IconButton";
import type { Draft } from "./useDraft";

interface ChatFormProps {
  draft: Draft;
  /** Not on phones, where the keyboard would cover the messages. */
  takesFocus: boolean;
}

export function ChatForm({ draft, takesFocus }: ChatFormProps) {
  const { t } = useTranslation();
  const input = useRef<HTMLInputElement>(null);
  const { text, setText, surplus, canSend, send } = draft;

  useEffect(() => {
    if (takesFocus) input.current?.focus();
  }, [takesFocus]);

  function submit(event: FormEvent) {
    event.preventDefault();
    send();
    requestAnimationFrame(() => input.current?.focus());
  }

  return (
    <form className="chat__form" onSubmit={submit}>
      <input
        ref={input}
        className="chat__input"
        aria-label={t("battleDetail.typeUMessageHere")}
        aria-invalid={surplus > 0}
        placeholder={t("battleDetail.typeUMessageHere")}
        autoComplete="off"
        enterKeyHint="send"
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      {surplus > 0 && <span className="figure figure--loss">-{surplus}</span>}
      <IconButton type="submit" label={t("trainingCamp.experts.send")} disabled={!canSend}>
        <SendHorizontal className="icon icon--directional" />
      </IconButton>
    </form>
  );
}
