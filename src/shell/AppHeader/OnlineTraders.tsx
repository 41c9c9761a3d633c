import { useTranslation } from "react-i18next";
import { usePlatformStatistics } from "../../core/api/statistics/statisticsQueries";

/** Shown until the first answer. */
const USUAL_NUMBER = 326;

export function OnlineTraders() {
  const { t } = useTranslation();
  const { data } = usePlatformStatistics();
  return (
    <p className="app-header__online">
      <span className="status status--live">{t("header.activeTraders")}:</span>{" "}
      <span className="figure">{(data?.onlineUsers ?? USUAL_NUMBER).toLocaleString()}</span>
    </p>
  );
}
