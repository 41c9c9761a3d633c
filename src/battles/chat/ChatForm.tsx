import { type FormEvent, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { MessageField } from "../../ui/MessageField/MessageField";
import type { Draft } from "./useDraft";
import "./BattleChat.css";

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
      <MessageField
        ref={input}
        placeholder={t("battleDetail.typeUMessageHere")}
        text={text}
        onChange={setText}
        surplus={surplus}
        canSend={canSend}
      />
    </form>
  );
}
