/*
 * Asks how to go on when a creation is about to be dropped. Dismissing returns to the payment
 * step, the secondary button hands over to the parent to start again, and the other one goes to
 * the list of battles. Neither button calls onDismiss: the dialog goes away with the step that
 * holds it.
 */
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { AppRoute } from "../../core/routes";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";

interface CancelCreationDialogProps {
  isOpen: boolean;
  onDismiss: () => void;
  /** Back to the first step, with everything kept. */
  onStartAgain: () => void;
}

/**
 * The text keys are easily mixed up: cancelBtnText labels the way back to the first step,
 * cancelCreation the way out.
 */
export function CancelCreationDialog({ isOpen, onDismiss, onStartAgain }: CancelCreationDialogProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  return (
    <ModalWrapper
      isOpen={isOpen}
      onDismiss={onDismiss}
      title={t("createBattle.cancelBattle")}
      modalName="compact"
    >
      <h3>{t("createBattle.dialogCancelTitle")}</h3>
      <p>{t("createBattle.dialogCancelText")}</p>
      <div className="modal__actions">
        <ActionButton variant="secondary" onPress={onStartAgain}>
          {t("createBattle.cancelBtnText")}
        </ActionButton>
        <ActionButton onPress={() => void navigate(AppRoute.BATTLES)}>
          {t("createBattle.cancelCreation")}
        </ActionButton>
      </div>
    </ModalWrapper>
  );
}
