/*
 * Puts together the ways to sign in: the password form, the social buttons and, on a native
 * platform, biometrics. The page holds the state they share: the choice to stay signed in goes to
 * the password form, and a running biometric sign-in disables the social buttons.
 */
import { lazy, Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { useTheme } from "../core/stores/themeStore";
import { IS_NATIVE_PLATFORM } from "../settings";
import { Switch } from "../ui/Switch/Switch";
import { AuthContainer } from "./AuthContainer";
import { LoginForm } from "./LoginForm";
import { SocialButtons } from "./SocialButtons";

/**
 * Loaded when first rendered, which happens on native platforms alone; browsers never fetch it.
 */
const BiometricLogin = lazy(() => import("./BiometricLogin"));

export function LoginPage() {
  const { t } = useTranslation();
  // A change of theme makes the captcha widget draw a new challenge, which drops a token already
  // issued.
  const theme = useTheme((state) => state.theme);
  const [rememberMe, setRememberMe] = useState(false);
  const [isBiometricLogin, setIsBiometricLogin] = useState(false);
  return (
    <AuthContainer plain>
      <LoginForm rememberMe={rememberMe} captchaTheme={theme} />
      <SocialButtons disabled={isBiometricLogin} />
      <Switch isSelected={rememberMe} onChange={setRememberMe}>
        {t("auth.keepMeSignIn")}
      </Switch>
      {IS_NATIVE_PLATFORM && (
        <Suspense>
          <BiometricLogin isBusy={isBiometricLogin} onBusyChange={setIsBiometricLogin} />
        </Suspense>
      )}
    </AuthContainer>
  );
}
