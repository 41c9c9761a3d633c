import type { Scenario, ScenarioProgression, SkillLevel } from "../../../core/api/training/types";
import { type Amount, formatCurrency } from "../../../core/format/money";

/** The level to open with: the first that is open and not done. */
export function initialLevel(progression: ScenarioProgression): SkillLevel {
  const { beginner_scenarios_passed, beginner_scenarios_total } = progression;
  const { intermediate_scenarios_passed, intermediate_scenarios_total } = progression;
  if (!isLevelDone(beginner_scenarios_passed, beginner_scenarios_total)) return "BEGINNER";
  if (
    progression.intermediate_unlocked &&
    !isLevelDone(intermediate_scenarios_passed, intermediate_scenarios_total)
  )
    return "INTERMEDIATE";
  return progression.advanced_unlocked ? "ADVANCED" : "BEGINNER";
}

function isLevelDone(passed: number, total: number): boolean {
  return total > 0 && passed >= total;
}

/** What a level offers, in its order. */
export function openScenarios(scenarios: Scenario[], level: SkillLevel): Scenario[] {
  return scenarios
    .filter((scenario) => scenario.skill_level === level && scenario.is_unlocked)
    .sort((one, other) => one.sequence_order - other.sequence_order);
}

const LETTERS = { A: "a", "A+": "a", B: "b", "B+": "b", C: "c", "C+": "c" };

/** Unlike in the history, a minus leaves a grade without its colour. */
export function scenarioGradeClassName(grade: string | null | undefined): string {
  if (!grade) return "";
  return `scenario-card__grade--${LETTERS[grade.toUpperCase() as keyof typeof LETTERS] ?? "d"}`;
}

export function formatWholeUsd(amount: Amount): string {
  return formatCurrency({ value: amount, digits: 0 });
}

/** "62:05": minutes beyond an hour stay minutes. */
export function formatRemainingTime(seconds: number | null): string {
  if (seconds === null) return "";
  const rest = Math.floor(seconds % 60);
  return `${Math.floor(seconds / 60)}:${String(rest).padStart(2, "0")}`;
}
