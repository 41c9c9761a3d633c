/*
 * Draws the form for a new topic over a draft store that is handed in. The text fields and the
 * picture list read and change the draft themselves, while the form follows its state, its error
 * and its number of pictures. Sending happens in submitTopic, which moves the draft to
 * `submitting` and then to `success` or `error`. After a success the form waits a moment and then
 * leaves for the community.
 */
import { ImagePlus } from "lucide-react";
import { useEffect } from "react";
import { FileTrigger } from "react-aria-components/FileTrigger";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { useStore } from "zustand";
import { AppRoute } from "../../core/routes";
import { Button } from "../../ui/Button/Button";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { BackButton } from "../BackButton";
import { MAX_TOPIC_IMAGES } from "../limits";
import { IMAGE_ACCEPT } from "./imageRules";
import { submitTopic } from "./submitTopic";
import { TopicImages } from "./TopicImages";
import { BodyField, TitleField } from "./TopicTexts";
import { addImages, removeImages, type TopicDraftStore } from "./topicDraft";
import "./TopicForm.css";

/** How long the good news can be read before the community opens again. */
const RETURN_MS = 2000;

interface TopicFormProps {
  draft: TopicDraftStore;
  onCancel: () => void;
}

export function TopicForm({ draft, onCancel }: TopicFormProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const state = useStore(draft, (topic) => topic.state);
  const error = useStore(draft, (topic) => topic.error);
  // Only the number is picked: upload progress changes an item but not how many there are, and so
  // does not redraw the form.
  const imageCount = useStore(draft, ({ items }) => items.length);
  const isSubmitting = state === "submitting";
  const isCreated = state === "success";

  // Empties the list of pictures when the form goes away or gets another draft. After a failed
  // upload, submitTopic takes an empty list as the sign that the draft was left. CreateTopicPage
  // therefore collects the uploaded pictures before it swaps the draft.
  useEffect(() => () => removeImages(draft, () => true), [draft]);

  useEffect(() => {
    if (!isCreated) return;
    // The community takes this page's place in the history, so a step back does not return to a
    // topic already sent.
    const timer = setTimeout(() => void navigate(AppRoute.COMMUNITY, { replace: true }), RETURN_MS);
    // Without this, someone who left during the wait would be pulled to the community.
    return () => clearTimeout(timer);
  }, [isCreated, navigate]);

  return (
    <div className="create-topic">
      <BackButton disabled={isSubmitting}>{t("community.createTopic.title")}</BackButton>
      <section className="create-topic__sheet">
        <TitleField draft={draft} />
        <BodyField draft={draft} />
        <TopicImages draft={draft} />
        <div className="create-topic__attach">
          <FileTrigger
            acceptedFileTypes={IMAGE_ACCEPT}
            allowsMultiple
            onSelect={(files) => files && void addImages(draft, [...files])}
          >
            <Button
              variant="quiet"
              size="md"
              aria-label={t("community.createTopic.attachmentHint", { max: MAX_TOPIC_IMAGES })}
              icon={<ImagePlus className="icon" />}
              disabled={isSubmitting || imageCount >= MAX_TOPIC_IMAGES}
            />
          </FileTrigger>
          <span aria-hidden="true">
            {t("community.createTopic.attachmentHint", { max: MAX_TOPIC_IMAGES })}
          </span>
        </div>
        {error && <FieldMessage>{error}</FieldMessage>}
        <footer className="create-topic__actions">
          <Button variant="quiet" size="lg" disabled={isSubmitting} onPress={onCancel}>
            {t("community.createTopic.cancel")}
          </Button>
          <Button
            size="lg"
            pending={isSubmitting}
            disabled={isCreated}
            onPress={() => void submitTopic(draft)}
          >
            {t(isCreated ? "community.createTopic.submitted" : "community.createTopic.create")}
          </Button>
        </footer>
      </section>
    </div>
  );
}
