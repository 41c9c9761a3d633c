import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useRewardEvents, useTierEvents } from "../../core/api/ranking/rankingQueries";
import { useIsMobile } from "../../core/useIsMobile";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Pill } from "../../ui/Pill/Pill";
import { Spinner } from "../../ui/Spinner/Spinner";
import { DirectoryCards } from "./DirectoryCards";
import { DirectoryTable } from "./DirectoryTable";
import { usePointsDirectory } from "./usePointsDirectory";
import "./PointsCalculatorTab.css";

/** What each kind of event brings in each tier. */
export function PointsCalculatorTab() {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const [open, setOpen] = useState<"reward" | "tier">("reward");
  const directories = {
    reward: usePointsDirectory(useRewardEvents(), "Failed to fetch reward events:"),
    tier: usePointsDirectory(useTierEvents(), "Failed to fetch tier events:"),
  };
  const directory = directories[open];
  const list = { ...directory, kind: open };

  return (
    <section className="directory">
      <div className="directory__kinds">
        <Pill isSelected={open === "reward"} onChange={() => setOpen("reward")}>
          {t("pointsRewards.rewardPoints")}
        </Pill>
        <Pill isSelected={open === "tier"} onChange={() => setOpen("tier")}>
          {t("pointsRewards.tierPoints")}
        </Pill>
      </div>
      {isMobile ? <DirectoryCards {...list} /> : <DirectoryTable {...list} />}
      {directory.isPending && (
        <div className="directory__waiting">
          <Spinner label={t("common.loading")} />
        </div>
      )}
      {directory.hasFailed && (
        <LoadFailure message={t("battleDetail.battleError")} onRetry={directory.load} />
      )}
    </section>
  );
}
