/*
 * Offers in a modal to turn on unlocking with the biometric type that the caller names. It holds
 * no state: each way out reports to the biometric lock, whose offer decides whether this is
 * mounted.
 */
import { useTranslation } from "react-i18next";
import { answerOffer, dismissOffer } from "../../core/session/biometricLock";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";

/**
 * The modal is open for as long as it is mounted. Closing it and choosing to do it later are
 * different calls: the first dismisses the offer, the second answers it with false.
 */
export function EnableBiometrics({ biometricType }: { biometricType: string }) {
  const { t } = useTranslation();
  return (
    <ModalWrapper
      modalName="biometric-prompt-alert compact"
      isOpen
      onDismiss={dismissOffer}
      title={t("auth.biometricPromptTitle", { biometricType })}
    >
      <p>{t("auth.biometricPromptMessage", { biometricType })}</p>
      <div className="modal__actions">
        <ActionButton variant="secondary" onPress={() => answerOffer(false)}>
          {t("auth.doThatLater")}
        </ActionButton>
        <ActionButton onPress={() => answerOffer(true)}>{t("auth.confirm")}</ActionButton>
      </div>
    </ModalWrapper>
  );
}
