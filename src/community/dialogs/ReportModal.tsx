/*
 * Collects a reason and optional details and sends them as a report on a post or a member. The
 * chosen reason drives the form: without one there is no details field and no way to submit, and
 * OTHER makes a minimum of explanation compulsory. Sending locks the fields, announces itself by a
 * toast and ends in a second toast for success or failure. Only success closes the dialog; a
 * failure leaves the entries where they are.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { communityService } from "../../core/api/community/communityService";
import type { ReportReason } from "../../core/api/community/types";
import { describeError } from "../../core/describeError";
import { useSessionStore } from "../../core/session/sessionStore";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { CountedText } from "../../ui/CountedText/CountedText";
import { Select } from "../../ui/FormSelect/Select";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { showCommunityToast } from "../communityToastStore";
import { REPORT_DESCRIPTION_MAX_LENGTH, REPORT_OTHER_MIN_LENGTH } from "../limits";
import { REPORT_REASONS } from "./reportReasons";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./dialogs.css";

interface ReportModalProps {
  isOpen: boolean;
  type: "post" | "user";
  /**
   * The id of a post or of a member, depending on type. The two travel in different fields of the
   * request.
   */
  targetId: string;
  /** The member's username. */
  targetName?: string;
  onClose: () => void;
}

/** Tells the moderators about a post or a member. */
export function ReportModal({ isOpen, type, targetId, targetName, onClose }: ReportModalProps) {
  const { t } = useTranslation();
  // Empty stands for "nothing chosen yet", which the select shows as its placeholder.
  const [reason, setReason] = useState<ReportReason | "">("");
  // Held here and not in the field, so the words survive a change of reason. Unlike replies they
  // are not stored as a draft and go when the component does.
  const [details, setDetails] = useState("");
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isOther = reason === "OTHER";
  // How many characters OTHER still needs. If the minimum were 10, four typed characters would
  // give 6 and twelve would give 0, since Math.max stops it from going negative. For the other
  // reasons it is 0 from the start, so details stay optional.
  const missing = isOther ? Math.max(0, REPORT_OTHER_MIN_LENGTH - details.length) : 0;

  async function submit() {
    // Ruling out the empty reason here also narrows its type to ReportReason for the request
    // below. The token is read at the moment of the press, so a session that ended while the
    // dialog was open sends nothing.
    if (!reason || missing > 0 || isSubmitting || !useSessionStore.getState().accessToken) return;
    setIsSubmitting(true);
    showCommunityToast(t("community.report.toastSubmitting"));
    // Details of nothing but spaces become an empty string, and the spread below then leaves the
    // field out of the request altogether.
    const description = details.trim();
    try {
      // Exactly one of the two id fields is sent, chosen by type.
      await communityService.reportUser({
        ...(type === "post" ? { reported_post_id: targetId } : { reported_user_id: targetId }),
        reason,
        ...(description && { description }),
      });
      showCommunityToast(t("community.report.submitSuccess"));
      onClose();
    } catch (error) {
      // The technical reason goes to the console, while the reader gets a fixed, translated
      // message.
      console.error("Report submission failed:", describeError(error));
      showCommunityToast(t("community.report.submitFailed"), "danger");
    }
    // Reached after success and failure alike, because the catch block does not throw again.
    setIsSubmitting(false);
  }

  // For OTHER the text field is required, taller and labelled differently. Its hint and the
  // invalid look of its counter disappear as soon as missing reaches 0.
  return (
    <ModalWrapper
      isOpen={isOpen}
      modalName="report-modal"
      title={
        type === "post"
          ? t("community.report.reportPost")
          : t("community.report.reportUser", { username: targetName })
      }
      onDismiss={onClose}
    >
      <p className="report-modal__about">
        {t(type === "post" ? "community.report.postDescription" : "community.report.userDescription")}
      </p>
      <Select
        label={t("community.report.selectReason")}
        placeholder={t("community.report.selectReasonPlaceholder")}
        options={REPORT_REASONS.map(([value, key]) => ({ value, label: t(key) }))}
        value={reason}
        onChange={(value) => setReason(value as ReportReason)}
        disabled={isSubmitting}
      />
      {reason && (
        <CountedText
          label={t(isOther ? "community.report.customReasonLabel" : "community.report.additionalDetails")}
          placeholder={t(
            isOther
              ? "community.report.customReasonPlaceholder"
              : "community.report.additionalDetailsPlaceholder",
          )}
          required={isOther}
          rows={isOther ? 4 : 3}
          value={details}
          disabled={isSubmitting}
          onChange={setDetails}
          limit={REPORT_DESCRIPTION_MAX_LENGTH}
          countClassName={missing > 0 ? "report-modal-char-count--invalid" : ""}
          hint={
            missing > 0 &&
            t("community.report.minChars", { min: REPORT_OTHER_MIN_LENGTH, remaining: missing })
          }
        />
      )}
      <footer className="modal__actions">
        <ActionButton variant="secondary" disabled={isSubmitting} onPress={onClose}>
          {t("community.report.cancel")}
        </ActionButton>
        <ActionButton pending={isSubmitting} disabled={!reason || missing > 0} onPress={submit}>
          {t(isSubmitting ? "community.report.submitting" : "community.report.submit")}
        </ActionButton>
      </footer>
    </ModalWrapper>
  );
}
