import { Fingerprint, ScanFace } from "lucide-react";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { useTranslation } from "react-i18next";
import { BiometricService } from "../../core/platform/biometricService";
import { unlock } from "../../core/session/biometricLock";
import { logout } from "../../core/session/session";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import "./BiometricLockScreen.css";

/**
 * Covers the app until the user is recognised. It asks once by itself.
 *
 * The browser's own modal dialog lies above every other overlay and makes all of them inert, those
 * that open later included. The attribute lets the overlays under it give the focus away. It stands
 * beside the app's root, which is itself inert where a modal was open before.
 */
export function BiometricLockScreen() {
  const { t } = useTranslation();
  const dialog = useRef<HTMLDialogElement>(null);
  const [knownType, setKnownType] = useState("");
  const [isAsking, setIsAsking] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const hasAsked = useRef(false);
  const biometricType = knownType || t("auth.biometricGeneric");
  const Icon = /finger|touch/i.test(knownType) ? Fingerprint : ScanFace;

  async function ask() {
    if (isAsking) return;
    setIsAsking(true);
    await unlock();
    setIsAsking(false);
  }

  function leave() {
    setIsLeaving(true);
    void logout();
  }

  const cover = () => dialog.current?.showModal();

  // The page may come in the same moment: it is covered before anything of it can be painted.
  useLayoutEffect(() => dialog.current?.showModal(), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one attempt for each time the app is locked.
  useEffect(() => {
    void BiometricService.getBiometricType().then(setKnownType);
    if (hasAsked.current) return;
    hasAsked.current = true;
    void ask();
  }, []);

  return createPortal(
    <dialog
      ref={dialog}
      className="lock-screen dark"
      aria-labelledby="lock-screen-title"
      data-react-aria-top-layer
      onCancel={(event) => event.preventDefault()}
      onClose={cover}
    >
      <Icon className="icon lock-screen__icon" aria-hidden />
      <h1 id="lock-screen-title">{t("auth.lockedTitle")}</h1>
      <p>{t("auth.lockedSubtitle", { biometricType })}</p>
      <ActionButton disabled={isAsking || isLeaving} onPress={ask}>
        {t("auth.unlockWith", { biometricType })}
      </ActionButton>
      <ActionButton variant="transparent" pending={isLeaving} onPress={leave}>
        {t("auth.logOut")}
      </ActionButton>
    </dialog>,
    document.body,
  );
}
