import { useTranslation } from "react-i18next";
import { useLocation } from "react-router";
import { AuthContainer } from "./AuthContainer";
import "./signIn.css";

export function ForgotPasswordLinkPage() {
  const { t } = useTranslation();
  // The address comes with the navigation from the request form; opened directly, the page has no
  // state and the line stays empty.
  const { state } = useLocation();
  return (
    <AuthContainer title={t("auth.recoverPassword")} description={t("auth.linkToChangePassword")}>
      <p className="sign-in__address">
        <bdi>{state?.email}</bdi>
      </p>
    </AuthContainer>
  );
}
