/*
 * Asks whether the app may send notifications, with the open state and the two callbacks held in a
 * store. Every way out runs through one function that closes the modal and then calls the chosen
 * callback. Dismissing the modal counts as "later".
 */
import { BellRing, Sparkle } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useNotificationPermissionModalStore } from "../../core/stores/notificationPermissionStore";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./NotificationPermissionModal.css";

export function NotificationPermissionModal() {
  const { t } = useTranslation();
  const { isOpen, onAllow, onLater } = useNotificationPermissionModalStore(
    (state) => state.notificationPermissionModal,
  );
  const close = useNotificationPermissionModalStore((state) => state.closeNotificationPermissionModal);

  // Takes the callback as an argument, so it is already in hand when the store changes. Without
  // one the modal just closes.
  function answer(action: (() => void) | undefined) {
    // Closing comes first, so that it cannot undo what the callback does to the same store, such
    // as opening the modal again.
    close();
    action?.();
  }

  return (
    <ModalWrapper
      modalName="notification-permission compact"
      isOpen={isOpen}
      onDismiss={() => answer(onLater)}
      label={t("notificationPermission.title")}
    >
      <div className="notification-permission__content">
        <div className="notification-permission__picture">
          <Sparkle className="icon" aria-hidden />
          <BellRing className="icon" aria-hidden />
          <Sparkle className="icon" aria-hidden />
        </div>
        <h2>{t("notificationPermission.title")}</h2>
        <p>{t("notificationPermission.body")}</p>
      </div>
      <div className="modal__actions">
        <ActionButton onPress={() => answer(onAllow)}>{t("notificationPermission.allow")}</ActionButton>
        <ActionButton variant="transparent" onPress={() => answer(onLater)}>
          {t("notificationPermission.later")}
        </ActionButton>
      </div>
    </ModalWrapper>
  );
}
