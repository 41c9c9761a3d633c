/*
 * Renders one scenario as a card that is a button as a whole, which is why its parts are spans and
 * not paragraphs or headings. A press hands the scenario to onSelect, and the parent's choice
 * comes back as isSelected. The card keeps no state of its own. isFocused matters on mounting:
 * when the detail panel closes, the list is mounted anew and the card just left takes the focus.
 */
import { Circle, CircleCheck, Clock } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import type { Scenario } from "../../../core/api/training/types";
import { useFocusOnMount } from "../../../core/useFocusOnMount";
import { GradeRail } from "../GradeRail";
import { scenarioGradeClassName } from "./scenarioRules";
import "./ScenarioCard.css";

/**
 * Counted in characters: a description of 80 stays whole, one of 81 is cut to its first 80 and
 * gets three dots.
 */
const SHORT_DESCRIPTION = 80;

interface ScenarioCardProps {
  scenario: Scenario;
  isSelected?: boolean;
  /** The user comes back from this scenario. */
  isFocused?: boolean;
  onSelect: (scenario: Scenario) => void;
}

export function ScenarioCard({ scenario, isSelected, isFocused, onSelect }: ScenarioCardProps) {
  const { t } = useTranslation();
  const { description, is_passed: isPassed, best_grade: grade } = scenario;
  // There is no locked state, as the browser makes cards for open scenarios only. The word ends
  // both the class name and the translation key.
  const status = isPassed ? "passed" : "available";
  const classes = [
    "scenario-card",
    isPassed && "scenario-card--passed",
    isSelected && "scenario-card--selected",
  ];
  // The time limit needs both its flag and a number of minutes; Boolean() is there because React
  // would print a bare 0. Attempts are left out at 0 by a comparison, which gives false. Without a
  // grade the rail is still drawn, with null.
  return (
    <Button
      ref={useFocusOnMount<HTMLButtonElement>(isFocused)}
      className={classes.filter(Boolean).join(" ")}
      aria-current={isSelected}
      onPress={() => onSelect(scenario)}
    >
      <span className={`scenario-card__status scenario-card__status--${status}`}>
        {isPassed ? <CircleCheck className="icon" /> : <Circle className="icon" />}
        {t(`provingGrounds.scenarios.status.${status}`)}
      </span>
      <span className="scenario-card__number figure">#{scenario.sequence_order}</span>
      <strong className="scenario-card__name">{scenario.name}</strong>
      <span className="scenario-card__text">
        {description.length > SHORT_DESCRIPTION
          ? `${description.slice(0, SHORT_DESCRIPTION)}...`
          : description}
      </span>
      <span className="scenario-card__facts">
        {scenario.has_time_limit && Boolean(scenario.time_limit_minutes) && (
          <span>
            <Clock className="icon" />
            {scenario.time_limit_minutes} {t("provingGrounds.scenarios.minutes")}
          </span>
        )}
        {scenario.total_attempts > 0 && (
          <span>
            {scenario.total_attempts} {t("provingGrounds.scenarios.attempts")}
          </span>
        )}
      </span>
      {grade ? (
        <GradeRail grade={grade} className={`scenario-card__grade ${scenarioGradeClassName(grade)}`}>
          <span className="visually-hidden">{t("provingGrounds.scenarios.bestGrade")} </span>
          {grade}
        </GradeRail>
      ) : (
        <GradeRail grade={null} />
      )}
    </Button>
  );
}
