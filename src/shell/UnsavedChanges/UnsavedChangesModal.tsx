/*
 * Asks whether to save before leaving and hands the answer to its two callbacks. It does no saving
 * or navigating itself.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";

interface UnsavedChangesModalProps {
  onSaveAndContinue: () => Promise<void>;
  onDiscardAndContinue: () => void;
}

export default function UnsavedChangesModal({
  onSaveAndContinue,
  onDiscardAndContinue,
}: UnsavedChangesModalProps) {
  const { t } = useTranslation();
  // Nothing sets this back to false: whether the save succeeds or fails, the guard ends the
  // blocked state and takes the modal away. A new question starts with fresh state.
  const [isSaving, setIsSaving] = useState(false);

  // The pending state comes first, so that neither "No" nor a dismissal can discard the changes
  // while they are being saved.
  function save() {
    setIsSaving(true);
    void onSaveAndContinue();
  }

  return (
    <ModalWrapper
      modalName="unsaved-changes compact"
      isOpen
      canDismiss={!isSaving}
      onDismiss={onDiscardAndContinue}
      title={t("accountSettings.unsavedChangesTitle")}
    >
      <p>{t("accountSettings.unsavedChangesMessage")}</p>
      <div className="modal__actions">
        <ActionButton variant="secondary" disabled={isSaving} onPress={onDiscardAndContinue}>
          {t("common.no")}
        </ActionButton>
        <ActionButton pending={isSaving} onPress={save}>
          {t("common.yes")}
        </ActionButton>
      </div>
    </ModalWrapper>
  );
}
