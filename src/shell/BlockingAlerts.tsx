/*
 * Shows the first alert of the alert store in a modal, and takes every dismissal, by the button or
 * by the modal itself, to the store's dismissAlert.
 */
import { useTranslation } from "react-i18next";
import { dismissAlert, useAlertStore } from "../core/stores/alertStore";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../ui/ModalWrapper/ModalWrapper";
import "../ui/ModalWrapper/ModalWrapper.css";

/** Alerts from anywhere in the client, one after the other. */
export default function BlockingAlerts() {
  const { t } = useTranslation();
  // An empty list gives undefined, which closes the modal and is why header and message are read
  // with `?.`.
  const alert = useAlertStore(({ alerts }) => alerts[0]);
  return (
    <ModalWrapper
      modalName="blocking-alert compact"
      isOpen={alert !== undefined}
      onDismiss={dismissAlert}
      title={alert?.header}
    >
      <p>{alert?.message}</p>
      <div className="modal__actions">
        <ActionButton autoFocus onPress={dismissAlert}>
          {t("common.ok")}
        </ActionButton>
      </div>
    </ModalWrapper>
  );
}
