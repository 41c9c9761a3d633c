/*
 * Lets the user write or change feedback on an attempt that is over. The outer component owns the
 * save mutation, so it can refuse to close while a save runs; the form inside owns the text and
 * the error. Stored feedback fills the field, edits clear the error, and saving checks the length,
 * sends the text and closes the modal on success. On failure the modal stays open with the text
 * intact.
 */
import { type KeyboardEvent, useState } from "react";
import { useTranslation } from "react-i18next";
import { useMissionFeedback, useSaveMissionFeedback } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { CountedText } from "../../ui/CountedText/CountedText";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { FEEDBACK_MAX_LENGTH, FEEDBACK_MIN_LENGTH, feedbackProblem } from "./feedbackLength";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./MissionFeedbackModal.css";

const STATUS_KEYS = {
  PASS: "missions.completedMission.status.passed",
  FAIL: "missions.completedMission.status.failed",
  TIMED_OUT: "missions.completedMission.status.timedOut",
  ABANDONED: "missions.completedMission.status.abandoned",
} as const;

interface MissionFeedbackModalProps {
  isOpen: boolean;
  onDismiss: () => void;
  attempt: MissionAttempt;
}

/** What the user thinks of a mission, once an attempt at it is over. */
export default function MissionFeedbackModal({ isOpen, onDismiss, attempt }: MissionFeedbackModalProps) {
  const { t } = useTranslation();
  const save = useSaveMissionFeedback();
  // Holds the modal open during a save, so an error still has a place to appear. A successful save
  // calls onDismiss directly and is not held back by this check.
  const close = () => !save.isPending && onDismiss();
  return (
    <ModalWrapper
      isOpen={isOpen}
      onDismiss={close}
      title={t("missions.feedback.title")}
      modalName="mission-feedback-modal"
    >
      <FeedbackForm attempt={attempt} save={save} onDone={onDismiss} />
    </ModalWrapper>
  );
}

interface FeedbackFormProps {
  attempt: MissionAttempt;
  save: ReturnType<typeof useSaveMissionFeedback>;
  onDone: () => void;
}

/** Stands only while the modal is open: each opening begins with what the back end holds. */
function FeedbackForm({ attempt, save, onDone }: FeedbackFormProps) {
  const { t } = useTranslation();
  const { data: feedback } = useMissionFeedback(attempt.id, 30_000);
  const saved = feedback?.feedback ?? "";
  // Remembers which stored text the field was last filled from. Comparing with it, and not with
  // the typed text, tells a new answer from the user's own edits.
  const [loaded, setLoaded] = useState(saved);
  const [text, setText] = useState(saved);
  const [error, setError] = useState("");
  // Feedback that arrives late takes the place of what was typed: it would be overwritten unseen.
  if (saved !== loaded) {
    // State set during render makes React discard this pass and render again at once. Updating
    // loaded makes the two equal, which ends the repetition; without it the component would render
    // forever.
    setLoaded(saved);
    edit(saved);
  }
  // Blanks at either end do not count: "  good  " has a length of 4.
  const length = text.trim().length;
  const problem = feedbackProblem(text);
  // The cast allows a lookup by any status. One without an entry gives undefined, and the form
  // then shows the raw status.
  const status = STATUS_KEYS[attempt.status as keyof typeof STATUS_KEYS];

  function edit(next: string) {
    setText(next);
    setError("");
  }

  function onSave() {
    // The keyboard shortcut does not pass through the button, so a second save has to be stopped
    // here as well.
    if (save.isPending) return;
    // The button is disabled while there is a problem, so this message is for those who save by
    // keyboard. The problem's name is the last part of the translation key.
    if (problem) {
      setError(t(`missions.feedback.${problem}`, { min: FEEDBACK_MIN_LENGTH, max: FEEDBACK_MAX_LENGTH }));
      return;
    }
    setError("");
    // feedbackId is undefined until the attempt has stored feedback; after that it names the entry
    // being changed.
    save.mutate(
      { attemptId: attempt.id, feedbackId: feedback?.id, text },
      { onSuccess: onDone, onError: () => setError(t("missions.feedback.errorSaving")) },
    );
  }

  function onKeyDown(event: KeyboardEvent) {
    // Enter alone still starts a new line; only Ctrl or Cmd with Enter saves.
    if (event.key !== "Enter" || !(event.ctrlKey || event.metaKey)) return;
    event.preventDefault();
    onSave();
  }

  return (
    <div className="modal__form">
      <p className="mission-feedback__attempt">
        <b>
          <bdi>{attempt.mission_name}</bdi>
        </b>
        <span className={`mission-feedback__status--${attempt.status.toLowerCase()}`}>
          {status ? t(status) : attempt.status}
        </span>
      </p>
      <p>{t("missions.feedback.note")}</p>
      <CountedText
        ref={focusField}
        rows={5}
        placeholder={t("missions.feedback.placeholder")}
        required
        error={error ? { message: error } : undefined}
        value={text}
        readOnly={save.isPending}
        onChange={edit}
        onKeyDown={onKeyDown}
        limit={FEEDBACK_MAX_LENGTH}
        count={`${length} / ${FEEDBACK_MAX_LENGTH}`}
        countClassName={length < FEEDBACK_MIN_LENGTH ? "mission-feedback__count--short" : ""}
      />
      <div className="modal__actions">
        <ActionButton variant="secondary" disabled={save.isPending} onPress={onDone}>
          {t("common.cancel")}
        </ActionButton>
        <ActionButton pending={save.isPending} disabled={Boolean(problem)} onPress={onSave}>
          {t(
            save.isPending
              ? "common.saving"
              : feedback
                ? "missions.feedback.update"
                : "missions.feedback.submit",
          )}
        </ActionButton>
      </div>
    </div>
  );
}

/**
 * Defined outside the component so that the ref stays the same function. An inline one would run
 * again on every render and pull the focus back to the field.
 */
function focusField(field: HTMLInputElement | HTMLTextAreaElement | null): void {
  field?.focus();
}
