import { type ReactNode, useId } from "react";
import { useTranslation } from "react-i18next";
import { useStore } from "zustand";
import { formatCompactNumber } from "../../core/format/compactNumber";
import { Field } from "../../ui/Field/Field";
import { TOPIC_BODY_MAX_LENGTH, TOPIC_TITLE_MAX_LENGTH } from "../limits";
import type { TopicDraftStore } from "./topicDraft";
import "./TopicForm.css";
import "../../ui/Field/Field.css";
import "../posts/figures.css";

export function TitleField({ draft }: { draft: TopicDraftStore }) {
  const { t } = useTranslation();
  const id = useId();
  const title = useStore(draft, (topic) => topic.title);
  const isLocked = useStore(draft, ({ state }) => state === "submitting");
  return (
    <LimitedField
      id={id}
      label={t("community.createTopic.titleLabel")}
      count={`${title.length}/${TOPIC_TITLE_MAX_LENGTH}`}
      isFull={title.length >= TOPIC_TITLE_MAX_LENGTH}
    >
      <input
        id={id}
        className="field__input create-topic__title"
        placeholder={t("community.createTopic.titlePlaceholder")}
        aria-describedby={`${id}-count`}
        value={title}
        disabled={isLocked}
        // An edit that leaves too long a title is refused whole.
        onChange={({ target }) =>
          target.value.length <= TOPIC_TITLE_MAX_LENGTH && draft.setState({ title: target.value })
        }
      />
    </LimitedField>
  );
}

export function BodyField({ draft }: { draft: TopicDraftStore }) {
  const { t } = useTranslation();
  const id = useId();
  const body = useStore(draft, (topic) => topic.body);
  const isLocked = useStore(draft, ({ state }) => state === "submitting");
  return (
    <LimitedField
      id={id}
      label={t("community.createTopic.bodyLabel")}
      count={bodyCount(body.length)}
      isFull={body.length >= TOPIC_BODY_MAX_LENGTH}
    >
      <textarea
        id={id}
        className="field__input create-topic__body"
        placeholder={t("community.createTopic.bodyPlaceholder")}
        aria-describedby={`${id}-count`}
        rows={5}
        maxLength={TOPIC_BODY_MAX_LENGTH}
        value={body}
        disabled={isLocked}
        onChange={({ target }) => draft.setState({ body: target.value })}
      />
    </LimitedField>
  );
}

function bodyCount(length: number): string {
  return length > 1000
    ? `${formatCompactNumber(length)}/${TOPIC_BODY_MAX_LENGTH / 1000}k`
    : `${length}/${TOPIC_BODY_MAX_LENGTH.toLocaleString()}`;
}

interface LimitedFieldProps {
  id: string;
  label: string;
  count: string;
  isFull: boolean;
  children: ReactNode;
}

function LimitedField({ id, label, count, isFull, children }: LimitedFieldProps) {
  return (
    <Field id={id} label={label} className={`create-topic__field ${isFull ? "field-limit" : ""}`}>
      <span id={`${id}-count`} className="create-topic__count figure">
        {count}
      </span>
      <div className="field__frame">{children}</div>
    </Field>
  );
}
