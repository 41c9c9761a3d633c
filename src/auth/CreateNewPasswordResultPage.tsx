/*
 * Confirms that the password was changed and offers the way to the login, with no check of its own
 * that a change took place.
 */
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { AppRoute } from "../core/routes";
import { AuthResultScreen } from "./AuthResultScreen";

export function CreateNewPasswordResultPage() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  return (
    <AuthResultScreen
      type="success"
      title={t("auth.passwordWasChanged")}
      firstButtonText={t("auth.goToLogin")}
      onFirstButtonClick={() => navigate(AppRoute.LOGIN)}
    />
  );
}
