/*
 * Offers biometric sign-in on devices that have it, with a switch that can turn it off but not on.
 * The settings hook supplies the state of both controls, and the parent holds the busy flag, so
 * that it can block other ways in while a sign-in runs. After an attempt the settings are read
 * again, because the attempt itself may have changed them.
 */
import { ScanFace } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useBiometricSettings } from "../core/platform/useBiometricSettings";
import { signInWithBiometrics } from "../core/session/biometricSignIn";
import { showBlockingAlert } from "../core/stores/alertStore";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { Switch } from "../ui/Switch/Switch";
import "./signIn.css";

interface BiometricLoginProps {
  isBusy: boolean;
  onBusyChange: (isBusy: boolean) => void;
}

/** Signing in with the phone's biometrics, and the switch that ends it. */
export default function BiometricLogin({ isBusy, onBusyChange }: BiometricLoginProps) {
  const { t } = useTranslation();
  const { isAvailable, isEnabled, biometricType, toggle, refresh } = useBiometricSettings();
  // Stands after the hooks, since React needs the same hooks in the same order on each render.
  if (!isAvailable) return null;

  async function signIn() {
    // Raised before the prompt and lowered after the refresh, so the switch stays locked until it
    // shows the current setting.
    onBusyChange(true);
    await signInWithBiometrics();
    // An expired session has switched it off.
    await refresh();
    onBusyChange(false);
  }

  /** There is no session yet that could be kept for the next time. */
  function explain() {
    showBlockingAlert({
      header: t("auth.biometricLogin", { biometricType }),
      message: t("auth.biometricSetupHint", "Log in once with your password, then enable from Settings."),
    });
  }

  // The switch is controlled by isEnabled: asking to turn it on just opens the alert, and it stays
  // off.
  return (
    <>
      <Switch
        isSelected={isEnabled}
        disabled={isBusy}
        onChange={(isWanted) => (isWanted ? explain() : void toggle(false))}
      >
        <span className="sign-in__biometrics">
          <ScanFace className="icon" aria-hidden />
          {t("auth.allowFaceId", { biometricType })}
        </span>
      </Switch>
      {isEnabled && (
        <ActionButton variant="secondary" pending={isBusy} onPress={signIn}>
          {t("auth.biometricLogin", { biometricType })}
        </ActionButton>
      )}
    </>
  );
}
