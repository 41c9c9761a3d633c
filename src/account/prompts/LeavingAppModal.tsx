/*
 * Shows a question with two answers, driven wholly by a store: whether it is open, its text and
 * both callbacks come from there.
 */
import { useTranslation } from "react-i18next";
import { useLeavingAppStore } from "../../core/stores/leavingAppStore";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";

/** Tells the user that the next page is not the app's. Leaving it in any other way means no. */
export function LeavingAppModal() {
  const { t } = useTranslation();
  const { leavingAppModal, closeLeavingAppModal } = useLeavingAppStore();
  const { isOpen, destinationLabel, onContinue, onCancel } = leavingAppModal;
  // Dismissing the modal and pressing the cancel button share this one path. If the store holds an
  // onCancel, it replaces the plain close, so closing the modal is then up to that callback.
  const cancel = onCancel ?? closeLeavingAppModal;

  return (
    <ModalWrapper
      modalName="leaving-app compact"
      isOpen={isOpen}
      onDismiss={cancel}
      title={t("leavingApp.title")}
    >
      <p>{destinationLabel || t("leavingApp.body")}</p>
      <div className="modal__actions">
        <ActionButton variant="secondary" onPress={cancel}>
          {t("leavingApp.cancel")}
        </ActionButton>
        <ActionButton onPress={() => onContinue?.()}>{t("leavingApp.continue")}</ActionButton>
      </div>
    </ModalWrapper>
  );
}
