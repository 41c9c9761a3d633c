/*
 * Offers sign-in through three providers, all by way of one `signIn` function that hands the
 * provider's key to `loginWithSocialMedia`. A failure is shown in one of two ways: code that could
 * not be loaded gives a message below the buttons, anything else a blocking alert. The only state
 * is the flag for that message.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { MissingChunkError } from "../core/orReload";
import { useAuth } from "../core/session/AuthProvider";
import type { SocialProvider } from "../core/session/socialSignIn";
import { showBlockingAlert } from "../core/stores/alertStore";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { FieldMessage } from "../ui/Field/FieldMessage";
import { AppleLogo, FacebookLogo, GoogleLogo } from "./providerLogos";
import "./signIn.css";

interface SocialButtonsProps {
  disabled?: boolean;
  /**
   * Only a missing label falls back to the log-in wording; an empty one would be shown as it is.
   */
  dividerLabel?: string;
}

export function SocialButtons({ disabled = false, dividerLabel }: SocialButtonsProps) {
  const { t } = useTranslation();
  const { loginWithSocialMedia } = useAuth();
  const [isMissing, setMissing] = useState(false);

  async function signIn(provider: SocialProvider) {
    // Takes away the message of an earlier attempt, so that it does not stand there during the new
    // one.
    setMissing(false);
    try {
      // Without `await` a rejected promise would escape the `catch`, and neither the message nor
      // the alert would appear.
      await loginWithSocialMedia(provider);
    } catch (error) {
      // Then the alert's code may be missing as well.
      if (error instanceof MissingChunkError) return setMissing(true);
      // The second argument of `t` is the text used when the translations lack the key.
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
      {isMissing && <FieldMessage>{t("auth.formError.somethingWentWrong")}</FieldMessage>}
    </div>
  );
}
