/*
 * Shows how many users are online, from the platform statistics query, with digits grouped the
 * same way in every language.
 */
import { useTranslation } from "react-i18next";
import { usePlatformStatistics } from "../../core/api/statistics/statisticsQueries";
import "./AppHeader.css";

export function OnlineTraders() {
  const { t } = useTranslation();
  const { data } = usePlatformStatistics();
  // Nothing shows until the figure is there, but a count of 0 does.
  if (data?.onlineUsers === undefined) return null;
  return (
    <p className="app-header__online">
      <span className="status status--live">{t("header.activeTraders")}:</span>{" "}
      <span className="figure">{data.onlineUsers.toLocaleString("en-US")}</span>
    </p>
  );
}
