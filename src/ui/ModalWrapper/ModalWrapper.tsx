import { X } from "lucide-react";
import { type CSSProperties, type ReactNode, useRef } from "react";
import { Dialog, Heading } from "react-aria-components/Dialog";
import { Modal } from "react-aria-components/Modal";
import { useTranslation } from "react-i18next";
import { holdsTypedText } from "../../core/typedText";
import { IconButton } from "../IconButton/IconButton";
import { ModalOverlay } from "../ModalOverlay/ModalOverlay";
import "./ModalWrapper.css";

interface ModalWrapperProps {
  isOpen: boolean;
  /** The user wants to leave: close icon, backdrop or Escape. The owner closes the modal. */
  onDismiss?: () => void;
  title?: ReactNode;
  /** Name for screen readers when there is no title. */
  label?: string;
  canDismiss?: boolean;
  /** Something is under way: only the close icon leaves, as while a typed text stands in the modal. */
  isBusy?: boolean;
  /** What is typed is there again when the modal opens anew, so that any press may leave. */
  keepsText?: boolean;
  /** Classes by which a modal's own style sheet finds it; "compact" keeps its size on phones. */
  modalName?: string;
  /** "light" or "dark" whatever the theme of the client is. */
  forceTheme?: string;
  backgroundImage?: string;
  backGroundColor?: string;
  styles?: CSSProperties;
  /** Between the title and the content. */
  SubHeader?: ReactNode;
  children?: ReactNode;
}

/**
 * The frame of every modal. A press that missed never takes a typed text away, and while the modal
 * fades out it takes neither presses nor keys: nothing is sent twice. A form inside takes the class
 * "modal__form"; buttons in a row with the class "modal__actions" stay in reach while the rest scrolls.
 */
export function ModalWrapper({
  isOpen,
  onDismiss,
  title,
  label,
  canDismiss = true,
  isBusy = false,
  keepsText = false,
  modalName = "",
  forceTheme = "",
  backgroundImage,
  backGroundColor,
  styles,
  SubHeader,
  children,
}: ModalWrapperProps) {
  const { t } = useTranslation();
  const dialog = useRef<HTMLElement>(null);
  const classes = ["modal", modalName, forceTheme];
  if (modalName.split(" ").includes("compact")) classes.push("modal--compact");
  if (backgroundImage) classes.push("has-background-image");

  function leave() {
    if (isBusy || (!keepsText && dialog.current && holdsTypedText(dialog.current))) return;
    onDismiss?.();
  }

  return (
    <ModalOverlay
      className="modal-backdrop"
      isOpen={isOpen}
      onOpenChange={(open) => !open && leave()}
      isDismissable={canDismiss}
      isKeyboardDismissDisabled={!canDismiss}
    >
      <Modal
        className={classes.filter(Boolean).join(" ")}
        style={{
          backgroundImage: backgroundImage && `url("${backgroundImage}")`,
          backgroundColor: backGroundColor,
          ...styles,
        }}
      >
        {({ isExiting }) => (
          <Dialog
            ref={dialog}
            className="modal__dialog"
            aria-label={title ? undefined : label}
            inert={isExiting}
          >
            {(title || canDismiss) && (
              <header className="modal__header">
                {title && (
                  <Heading slot="title" level={2} className="modal__title">
                    {title}
                  </Heading>
                )}
                {canDismiss && (
                  <IconButton
                    className="modal__close"
                    label={t("common.close")}
                    onPress={() => onDismiss?.()}
                  >
                    <X className="icon" />
                  </IconButton>
                )}
              </header>
            )}
            {SubHeader}
            {children}
          </Dialog>
        )}
      </Modal>
    </ModalOverlay>
  );
}
