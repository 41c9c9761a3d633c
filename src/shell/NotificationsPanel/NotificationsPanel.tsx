/*
 * Lays out the panel of notifications as a modal dialog, with a header for deleting them all and
 * closing, and the list beneath. It holds no open state: whoever renders it decides that by
 * mounting it, and learns through onClose when it should go.
 */
import { Trash2, X } from "lucide-react";
import { Dialog, Heading } from "react-aria-components/Dialog";
import { Modal } from "react-aria-components/Modal";
import { useTranslation } from "react-i18next";
import { NotificationList } from "../../account/notifications/NotificationList";
import { tellFailed } from "../../account/notifications/tellFailed";
import { useDeleteAllNotifications } from "../../core/api/notifications/notificationQueries";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { ModalOverlay } from "../../ui/ModalOverlay/ModalOverlay";
import "./NotificationsPanel.css";

/**
 * The overlay is open for as long as this is mounted. Its onOpenChange is passed on only for
 * closing, so a press outside, Escape and the close button all end in onClose.
 */
export default function NotificationsPanel({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  // mutateAsync gives a promise, which the button's action returns after a failure has been handed
  // to tellFailed. The panel stays open in either case.
  const { mutateAsync: deleteAll } = useDeleteAllNotifications();
  return (
    <ModalOverlay
      className="notifications-panel__overlay"
      isOpen
      isDismissable
      onOpenChange={(isOpen) => !isOpen && onClose()}
    >
      <Modal className="notifications-panel">
        <Dialog className="notifications-panel__dialog">
          <header className="notifications-panel__header">
            <Heading slot="title" level={2}>
              {t("notifications.title")}
            </Heading>
            <Button
              variant="tertiary"
              size="md"
              icon={<Trash2 className="icon" aria-hidden />}
              action={() => deleteAll().catch((error) => tellFailed(error, t))}
            >
              {t("notifications.deleteAll")}
            </Button>
            <IconButton label={t("common.close")} onPress={onClose}>
              <X className="icon" aria-hidden />
            </IconButton>
          </header>
          <NotificationList emptyText={t("community.notifications.empty")} />
        </Dialog>
      </Modal>
    </ModalOverlay>
  );
}
