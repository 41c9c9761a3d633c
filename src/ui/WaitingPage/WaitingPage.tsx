import { useTranslation } from "react-i18next";
import "./WaitingPage.css";

/** Where the code of a page or of a tab is slow to come: a heading, and what stands below it. */
export function WaitingPage() {
  const { t } = useTranslation();
  return (
    <div className="waiting-page" role="status" aria-label={t("common.loading")}>
      <span className="skeleton" />
      <span className="skeleton" />
    </div>
  );
}
