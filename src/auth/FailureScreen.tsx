import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import type { AppRoute } from "../core/routes";
import { SUPPORT_EMAIL } from "../settings";
import { AuthResultScreen } from "./AuthResultScreen";

/** A flow that came to nothing: begin again at `retryAt`, or write to the support. */
export function FailureScreen({ title, retryAt }: { title: string; retryAt: AppRoute }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  return (
    <AuthResultScreen
      type="error"
      title={title}
      firstButtonText={t("auth.tryAgain")}
      onFirstButtonClick={() => navigate(retryAt)}
      secondButtonText={t("auth.contactSupport")}
      onSecondButtonClick={() => window.location.assign(`mailto:${SUPPORT_EMAIL}`)}
    />
  );
}
