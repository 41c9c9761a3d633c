import { Fingerprint, ScanFace } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { Dialog } from "react-aria-components/Dialog";
import { Modal, ModalOverlay } from "react-aria-components/Modal";
import { useTranslation } from "react-i18next";
import { BiometricService } from "../../core/platform/biometricService";
import { logOutFromLock, unlock } from "../../core/session/biometricLock";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import "./BiometricLockScreen.css";

/** Covers the app until the user is recognised. It asks once by itself. */
export function BiometricLockScreen() {
  const { t } = useTranslation();
  const [knownType, setKnownType] = useState("");
  const [isAsking, setIsAsking] = useState(false);
  const hasAsked = useRef(false);
  const biometricType = knownType || t("auth.biometricGeneric");
  const Icon = /finger|touch/i.test(knownType) ? Fingerprint : ScanFace;

  async function ask() {
    if (isAsking) return;
    setIsAsking(true);
    await unlock();
    setIsAsking(false);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: one attempt for each time the app is locked.
  useEffect(() => {
    void BiometricService.getBiometricType().then(setKnownType);
    if (hasAsked.current) return;
    hasAsked.current = true;
    void ask();
  }, []);

  return (
    <ModalOverlay className="lock-screen dark" isOpen isKeyboardDismissDisabled>
      <Modal>
        <Dialog className="lock-screen__content" aria-label={t("auth.lockedTitle")}>
          <Icon className="icon lock-screen__icon" aria-hidden />
          <h1>{t("auth.lockedTitle")}</h1>
          <p>{t("auth.lockedSubtitle", { biometricType })}</p>
          <ActionButton disabled={isAsking} onClick={ask}>
            {t("auth.unlockWith", { biometricType })}
          </ActionButton>
          <ActionButton variant="transparent" onClick={logOutFromLock}>
            {t("auth.logOut")}
          </ActionButton>
        </Dialog>
      </Modal>
    </ModalOverlay>
  );
}
