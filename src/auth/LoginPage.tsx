import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useTheme } from "../core/stores/themeStore";
import { Switch } from "../ui/Switch/Switch";
import { AuthContainer } from "./AuthContainer";
import { LoginForm } from "./LoginForm";
import { SocialButtons } from "./SocialButtons";

export function LoginPage() {
  const { t } = useTranslation();
  const theme = useTheme((state) => state.theme);
  const [rememberMe, setRememberMe] = useState(false);
  return (
    <AuthContainer plain>
      <LoginForm rememberMe={rememberMe} captchaTheme={theme} />
      <SocialButtons />
      <Switch isSelected={rememberMe} onChange={setRememberMe}>
        {t("auth.keepMeSignIn")}
      </Switch>
    </AuthContainer>
  );
}
