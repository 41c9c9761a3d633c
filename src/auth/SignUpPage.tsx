/*
 * Puts the sign-up form, the social buttons and the legal notes on one page. Its only state is a
 * flag that the form raises through `onFailure`, which replaces the whole page with a failure
 * screen. A referral code is put aside on arrival, since it is needed only later, when the address
 * is verified.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { Queries } from "../core/Queries";
import { AppRoute } from "../core/routes";
import { referralCode } from "../core/session/referralCode";
import { SERVICE_WEBSITE } from "../settings";
import { AuthContainer } from "./AuthContainer";
import { FailureScreen } from "./FailureScreen";
import { pendingSignUp } from "./pendingSignUp";
import { SignUpForm } from "./SignUpForm";
import { SocialButtons } from "./SocialButtons";
import "./signIn.css";

export function SignUpPage() {
  const { t } = useTranslation();
  // Nothing here lowers the flag again. Raising it unmounts the form, so what was typed is gone.
  const [hasFailed, setHasFailed] = useState(false);

  // Without a referral code nothing is written, so one that the tab stored earlier is not
  // overwritten.
  useEffect(() => {
    if (referralCode()) pendingSignUp.keepReferralCode(referralCode());
  }, []);

  if (hasFailed) return <FailureScreen title={t("auth.accountCreationFailed")} retryAt={AppRoute.LOGIN} />;
  return (
    <AuthContainer plain>
      <Queries>
        <SignUpForm onFailure={() => setHasFailed(true)} />
      </Queries>
      <p className="sign-in__note">
        {t("auth.alreadyHaveAccount")} <Link to={AppRoute.LOGIN}>{t("auth.logIn")}</Link>
      </p>
      <SocialButtons dividerLabel={t("auth.orSignUpWith")} />
      <p className="sign-in__note">
        {t(
          "auth.registrationDisclaimer",
          "By registering, you confirm that you are at least 18 years old and that you accept our",
        )}{" "}
        <WebsiteLink path="terms-and-conditions">{t("auth.termsAndConditions")}</WebsiteLink>{" "}
        {t("auth.and", "and")}{" "}
        <WebsiteLink path="cookies-policy">{t("auth.relatedPolicies", "related policies")}</WebsiteLink>.
      </p>
    </AuthContainer>
  );
}

/**
 * Opening a new tab leaves the half-filled form in place, and `noopener` gives the opened page no
 * handle on this one.
 */
function WebsiteLink({ path, children }: { path: string; children: string }) {
  return (
    <a href={`${SERVICE_WEBSITE}/${path}`} target="_blank" rel="noopener">
      {children}
    </a>
  );
}
