/*
 * Turns the address of a recovery link into a session and then shows the form for the new
 * password. The page starts out loading; the result of beginRecovery leads to the form or to the
 * invalid link screen, and a failure reported by the form leads to the failed screen. Both failure
 * screens send the user back to ask for a new link.
 */
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { AppRoute } from "../core/routes";
import { FailureScreen } from "./FailureScreen";
import { NewPasswordForm } from "./NewPasswordForm";
import { beginRecovery } from "./recoverySession";
import "./signIn.css";

/**
 * Only the form step carries an e-mail address, so the form cannot be shown without one.
 */
type Step = { name: "loading" | "invalidLink" | "failed" } | { name: "form"; email: string };

/** Where the link of the recovery e-mail leads. */
export function CreateNewPasswordPage() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [step, setStep] = useState<Step>({ name: "loading" });
  // Outlives a rerun of the effect, as React's strict mode causes in development, so the link is
  // used once per mount.
  const hasBegun = useRef(false);

  useEffect(() => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    // A rejection is turned into null, so that a broken link and a failed request end on the same
    // screen.
    beginRecovery(window.location.hash)
      .catch(() => null)
      .then((email) => {
        if (email !== null) return setStep({ name: "form", email });
        setStep({ name: "invalidLink" });
        // Its tokens must not stay visible.
        void navigate(AppRoute.CREATE_NEW_PASSWORD, { replace: true });
      });
  }, [navigate]);

  switch (step.name) {
    case "loading":
      return <p className="sign-in__loading">{t("common.loading")}</p>;
    case "invalidLink":
      return <FailureScreen title={t("auth.recoveryLinkInvalid")} retryAt={AppRoute.FORGOT_PASSWORD} />;
    case "failed":
      return (
        <FailureScreen title={t("auth.passwordChangeFailedMessage")} retryAt={AppRoute.FORGOT_PASSWORD} />
      );
    case "form":
      return <NewPasswordForm email={step.email} onFailure={() => setStep({ name: "failed" })} />;
  }
}
