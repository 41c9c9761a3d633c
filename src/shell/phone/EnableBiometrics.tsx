import { useTranslation } from "react-i18next";
import { answerOffer, dismissOffer } from "../../core/session/biometricLock";
import { Button } from "../../ui/Button/Button";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";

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
        <Button variant="quiet" size="md" onPress={() => answerOffer(false)}>
          {t("auth.doThatLater")}
        </Button>
        <Button size="md" onPress={() => answerOffer(true)}>
          {t("auth.confirm")}
        </Button>
      </div>
    </ModalWrapper>
  );
}
