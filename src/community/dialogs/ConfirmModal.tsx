/*
 * Puts a yes-or-no question to the reader and locks it while the confirmed work runs. A press on
 * the confirm button starts the caller's promise, and the busy flag set around it disables
 * cancelling and is handed to the wrapper as well. The component never closes itself after
 * confirming: visibility comes from the caller through isOpen, so an action that did not succeed
 * can leave the question standing.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./dialogs.css";

interface ConfirmModalProps {
  isOpen: boolean;
  title: string;
  message: string;
  confirmLabel: string;
  /** The owner closes the dialog once it is done. */
  onConfirm: () => Promise<void>;
  onClose: () => void;
}

/** Asks before something that cannot be taken back. */
export function ConfirmModal({
  isOpen,
  title,
  message,
  confirmLabel,
  onConfirm,
  onClose,
}: ConfirmModalProps) {
  const { t } = useTranslation();
  const [isBusy, setIsBusy] = useState(false);

  async function confirm() {
    setIsBusy(true);
    await onConfirm();
    // Matters when the owner has kept the dialog open: the buttons work again and the question can
    // be answered anew.
    setIsBusy(false);
  }

  return (
    <ModalWrapper
      isOpen={isOpen}
      modalName="compact confirm-modal"
      title={<bdi>{title}</bdi>}
      onDismiss={onClose}
      isBusy={isBusy}
    >
      <p>{message}</p>
      <footer className="modal__actions">
        <ActionButton variant="secondary" disabled={isBusy} onPress={onClose}>
          {t("community.community.cancel")}
        </ActionButton>
        <ActionButton
          variant="danger"
          className="confirm-modal-confirm-btn-danger"
          pending={isBusy}
          onPress={() => void confirm()}
        >
          {confirmLabel}
        </ActionButton>
      </footer>
    </ModalWrapper>
  );
}
