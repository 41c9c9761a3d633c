/*
 * Renders the progress section: four figures over all levels, then one card for each level.
 * Everything is read from the progression prop, whose fields for a level are reached by names
 * composed from the entries of LEVELS. The sums and the colour classes are settled here and handed
 * down as props, so this component holds no state and sends no request.
 */
import { Clock, Medal, ShieldAlert, Target } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { ScenarioProgression } from "../../../core/api/training/types";
import { formatTrainingTime } from "../trainingFigures";
import { LevelProgressCard } from "./LevelProgressCard";
import { ProgressStatCard } from "./ProgressStatCard";
import "../ProvingGroundsPage.css";
import "./ProgressDashboard.css";

/**
 * These words are prefixes of the field names in ScenarioProgression and endings of translation
 * keys, so they must match both. Without "as const" they would widen to string and the composed
 * keys would no longer type-check. Their order is the order of the cards.
 */
const LEVELS = ["beginner", "intermediate", "advanced"] as const;

/** How far the user has come, over all levels and in each. */
export function ProgressDashboard({ progression }: { progression: ScenarioProgression }) {
  const { t } = useTranslation();
  // Adds up one field over the levels: with 4, 2 and 0 scenarios passed, sum("passed") reads
  // beginner_scenarios_passed and its two counterparts and gives 6.
  const sum = (field: "passed" | "total") =>
    LEVELS.reduce((count, level) => count + progression[`${level}_scenarios_${field}`], 0);
  const passed = sum("passed");
  // An empty letter falls back to the dash just as null does, hence || and not ??. The dash
  // matches neither A nor B, so the card then stays without colour.
  const grade = progression.avg_grade_letter || "-";
  return (
    <section>
      <h2 className="proving-grounds__title">{t("provingGrounds.progress.title")}</h2>
      <dl className="progress-dashboard__stats">
        <ProgressStatCard
          icon={<Target className="icon" />}
          label={t("provingGrounds.progress.scenariosCompleted")}
          value={`${passed}/${sum("total")}`}
          colorClass={passed > 0 ? "progress-stat-card--success" : ""}
        />
        <ProgressStatCard
          icon={<Medal className="icon" />}
          label={t("provingGrounds.progress.avgGrade")}
          value={grade}
          colorClass={grade === "A" || grade === "B" ? "progress-stat-card--success" : ""}
        />
        <ProgressStatCard
          icon={<Clock className="icon" />}
          label={t("provingGrounds.progress.trainingTime")}
          value={formatTrainingTime(progression.total_training_time_minutes)}
        />
        <ProgressStatCard
          icon={<ShieldAlert className="icon" />}
          label={t("provingGrounds.progress.violations")}
          value={progression.total_violations}
          colorClass={`progress-stat-card--${progression.total_violations === 0 ? "success" : "warning"}`}
        />
      </dl>
      <h3 className="progress-dashboard__heading">{t("provingGrounds.progress.levelProgress")}</h3>
      <div className="progress-dashboard__levels">
        {LEVELS.map((level) => {
          // The beginner level has no access record to read, and the test also narrows the
          // composed key to the two levels that have one. With undefined here the card takes its
          // default of no battles needed and draws no battle rail.
          const access = level === "beginner" ? undefined : progression[`${level}_access`];
          return (
            <LevelProgressCard
              key={level}
              level={level}
              label={t(`provingGrounds.levels.${level}`)}
              passed={progression[`${level}_scenarios_passed`]}
              total={progression[`${level}_scenarios_total`]}
              unlocked={progression[`${level}_unlocked`]}
              battlesJoined={access?.battles_joined}
              battlesNeeded={access?.battles_needed}
            />
          );
        })}
      </div>
    </section>
  );
}
