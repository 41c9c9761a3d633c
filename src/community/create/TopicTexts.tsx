/*
 * Binds the title and the body of a new topic to the draft store: each field shows the text the
 * draft holds and writes every change straight back. The texts are stored as typed, since
 * submitTopic trims them only when it sends them. Both fields are locked while that is going on
 * and open again after a failure.
 */
import { useTranslation } from "react-i18next";
import { useStore } from "zustand";
import { formatCompactNumber } from "../../core/format/compactNumber";
import { CountedText } from "../../ui/CountedText/CountedText";
import { TOPIC_BODY_MAX_LENGTH, TOPIC_TITLE_MAX_LENGTH } from "../limits";
import type { TopicDraftStore } from "./topicDraft";
import "../posts/figures.css";
import "./TopicForm.css";

export function TitleField({ draft }: { draft: TopicDraftStore }) {
  const { t } = useTranslation();
  const title = useStore(draft, (topic) => topic.title);
  const isLocked = useStore(draft, ({ state }) => state === "submitting");
  return (
    <CountedText
      className="create-topic__field create-topic__title"
      label={t("community.createTopic.titleLabel")}
      placeholder={t("community.createTopic.titlePlaceholder")}
      value={title}
      disabled={isLocked}
      onChange={(next) => draft.setState({ title: next })}
      limit={TOPIC_TITLE_MAX_LENGTH}
      beyond="refuse"
    />
  );
}

export function BodyField({ draft }: { draft: TopicDraftStore }) {
  const { t } = useTranslation();
  const body = useStore(draft, (topic) => topic.body);
  const isLocked = useStore(draft, ({ state }) => state === "submitting");
  return (
    <CountedText
      className="create-topic__field create-topic__body"
      label={t("community.createTopic.bodyLabel")}
      placeholder={t("community.createTopic.bodyPlaceholder")}
      rows={5}
      value={body}
      disabled={isLocked}
      onChange={(next) => draft.setState({ body: next })}
      limit={TOPIC_BODY_MAX_LENGTH}
      count={bodyCount(body.length)}
    />
  );
}

/**
 * Up to 1000 characters the count is exact; from 1001 on both numbers are shortened, and a limit
 * of 5000, for example, would be written as `5k`.
 */
function bodyCount(length: number): string {
  return length > 1000
    ? `${formatCompactNumber(length)}/${TOPIC_BODY_MAX_LENGTH / 1000}k`
    : `${length}/${TOPIC_BODY_MAX_LENGTH.toLocaleString()}`;
}
