/*
 * Draws a toggle button for each level with picture, count and rail. An open level counts
 * scenarios passed, a locked one battles joined towards the number that opens it. The selected
 * level belongs to the parent: a press reports through onSelectLevel, and the new value comes back
 * as a prop. Locked levels can be chosen too, and the tooltip tells how to open them when there is
 * a text for it.
 */
import { CircleCheck, Lock } from "lucide-react";
import { ToggleButton } from "react-aria-components/ToggleButton";
import { Tooltip, TooltipTrigger } from "react-aria-components/Tooltip";
import { useTranslation } from "react-i18next";
import {
  ADVANCED_LEVEL_IMAGE,
  BEGINNER_LEVEL_IMAGE,
  INTERMEDIATE_LEVEL_IMAGE,
} from "../../../assets/levelPictures";
import type { LevelAccessStatus, ScenarioProgression, SkillLevel } from "../../../core/api/training/types";
import { BATTLES_TO_UNLOCK } from "../battlesToUnlock";
import { StepRail } from "../StepRail";
import { unlockText } from "./unlockText";
import "./ScenarioLevelTabs.css";

/**
 * Two spellings are needed: level is the value of SkillLevel that goes to the parent, id the
 * lower-case form in field names, translation keys and BATTLES_TO_UNLOCK. "as const" keeps both
 * literal, so that the composed keys type-check.
 */
const LEVELS = [
  { level: "BEGINNER", id: "beginner", name: "Beginner", picture: BEGINNER_LEVEL_IMAGE },
  { level: "INTERMEDIATE", id: "intermediate", name: "Intermediate", picture: INTERMEDIATE_LEVEL_IMAGE },
  { level: "ADVANCED", id: "advanced", name: "Advanced", picture: ADVANCED_LEVEL_IMAGE },
] as const;

interface ScenarioLevelTabsProps {
  selectedLevel: SkillLevel;
  onSelectLevel: (level: SkillLevel) => void;
  /**
   * With null both counts fall back to 0, and no level is marked complete.
   */
  progression: ScenarioProgression | null;
  /**
   * With null the intermediate and advanced levels count as locked.
   */
  levelAccess: LevelAccessStatus | null;
}

export function ScenarioLevelTabs(props: ScenarioLevelTabsProps) {
  return (
    <div className="scenario-level-tabs">
      {LEVELS.map((tab) => (
        <LevelTab key={tab.id} tab={tab} {...props} />
      ))}
    </div>
  );
}

/**
 * Takes all props of the row besides its own tab, since it needs the selection as well as the
 * figures.
 */
function LevelTab({
  tab: { level, id, name, picture },
  selectedLevel,
  onSelectLevel,
  progression,
  levelAccess,
}: ScenarioLevelTabsProps & { tab: (typeof LEVELS)[number] }) {
  const { t } = useTranslation();
  const access = id === "beginner" ? undefined : levelAccess?.[id];
  // Beginner is open without any record. For the others a missing record locks the level just as
  // unlocked: false does, so nothing appears open before it is known to be.
  const isLocked = id !== "beginner" && !access?.unlocked;
  const passed = progression?.[`${id}_scenarios_passed`] ?? 0;
  const total = progression?.[`${id}_scenarios_total`] ?? 0;
  // Figure and rail share this pair. An open level with 3 of 8 scenarios passed shows 3/8; a
  // locked one with 2 battles joined shows 2 over its entry in BATTLES_TO_UNLOCK.
  const done = isLocked ? (access?.battles_joined ?? 0) : passed;
  const steps = isLocked ? BATTLES_TO_UNLOCK[id] : total;
  // Without a text the tooltip is disabled, so no empty box opens.
  const unlock = unlockText(level, levelAccess, t);
  const isSelected = level === selectedLevel;
  const classes = [
    "scenario-level-tabs__tab",
    isSelected && "scenario-level-tabs__tab--active",
    isLocked && "scenario-level-tabs__tab--locked",
  ];
  // onChange ignores the new state it is given, because isSelected comes from the parent. Pressing
  // the selected tab again reports the same level, which keeps the tab selected and in the browser
  // closes an open scenario.
  return (
    <TooltipTrigger isDisabled={!unlock} delay={300}>
      <ToggleButton
        className={classes.filter(Boolean).join(" ")}
        isSelected={isSelected}
        onChange={() => onSelectLevel(level)}
      >
        <img src={picture} alt={name} />
        <span className="scenario-level-tabs__label">
          {t(`provingGrounds.scenarios.levels.${id}`)}
          {isLocked && <Lock className="icon" role="img" aria-label={t("provingGrounds.scenarios.locked")} />}
          {!isLocked && total > 0 && passed === total && (
            <CircleCheck className="icon scenario-level-tabs__complete" />
          )}
        </span>
        <span className="scenario-level-tabs__count">
          <span className="figure">
            {done}/{steps}
          </span>{" "}
          {t(isLocked ? "provingGrounds.scenarios.battles" : "provingGrounds.scenarios.passed")}
        </span>
        <StepRail done={done} steps={steps} isBattles={isLocked} />
      </ToggleButton>
      <Tooltip className="tooltip" offset={8}>
        {unlock}
      </Tooltip>
    </TooltipTrigger>
  );
}
