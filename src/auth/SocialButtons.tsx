import { useTranslation } from "react-i18next";
import { useAuth } from "../core/session/AuthProvider";
import type { SocialProvider } from "../core/session/socialSignIn";
import { showBlockingAlert } from "../core/stores/alertStore";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { AppleLogo, FacebookLogo, GoogleLogo } from "./providerLogos";
import "./signIn.css";

interface SocialButtonsProps {
  disabled?: boolean;
  dividerLabel?: string;
}

export function SocialButtons({ disabled = false, dividerLabel }: SocialButtonsProps) {
  const { t } = useTranslation();
  const { loginWithSocialMedia } = useAuth();

  async function signIn(provider: SocialProvider) {
    try {
      await loginWithSocialMedia(provider);
    } catch (error) {
      showBlockingAlert({
        header: t("auth.socialLoginFailed", "Login Failed"),
        message: (error as Error).message,
      });
    }
  }

  return (
    <div className="sign-in__social">
      <div className="divider">{dividerLabel ?? t("auth.orLogInWith")}</div>
      <ActionButton variant="social" disabled={disabled} icon={<AppleLogo />} onPress={() => signIn("apple")}>
        {t("auth.signInWithApple")}
      </ActionButton>
      <ActionButton
        variant="social"
        disabled={disabled}
        icon={<GoogleLogo />}
        onPress={() => signIn("google")}
      >
        Google
      </ActionButton>
      <ActionButton
        variant="social"
        disabled={disabled}
        icon={<FacebookLogo />}
        onPress={() => signIn("facebook")}
      >
        Facebook
      </ActionButton>
    </div>
  );
}
