import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { AppRoute } from "../../core/routes";

/** For addresses without a page, such as those of other traders. */
export function NotFoundPage() {
  const { t } = useTranslation();
  return (
    <div className="notice">
      <h1>{t("common.notFound")}</h1>
      <Link className="button button--primary" to={AppRoute.BATTLES}>
        {t("common.goToMainPage")}
      </Link>
    </div>
  );
}
