/*
 * Lets the user switch between the directories of reward points and tier points, and shows the
 * open one in DirectoryList.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useRewardEvents, useTierEvents } from "../../core/api/ranking/rankingQueries";
import { Pill } from "../../ui/Pill/Pill";
import { DirectoryList } from "./DirectoryList";
import { usePointsDirectory } from "./usePointsDirectory";
import "./PointsCalculatorTab.css";

/** What each kind of event brings in each tier. */
export function PointsCalculatorTab() {
  const { t } = useTranslation();
  const [open, setOpen] = useState<"reward" | "tier">("reward");
  // Both hooks run on each render whichever directory is open, as React forbids calling them by
  // condition. Whatever state each one holds therefore outlasts a switch, and opening the other
  // directory starts no new hook.
  const directories = {
    reward: usePointsDirectory(useRewardEvents(), "Failed to fetch reward events:"),
    tier: usePointsDirectory(useTierEvents(), "Failed to fetch tier events:"),
  };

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
      <DirectoryList {...directories[open]} kind={open} />
    </section>
  );
}
