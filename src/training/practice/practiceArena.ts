/*
 * Opens the arena in training mode, either for a scenario just started or for an attempt taken up
 * again; both build their path with practicePath.
 */
import type { Id, Scenario, ScenarioAttempt } from "../../core/api/training/types";
import { openArenaPath } from "../../core/arena/openArenaPath";

/** Opens a scenario as soon as its start has brought the battle code; a refused start brings none. */
export function startScenarioInArena(scenario: Scenario, battleCode: Promise<string | null>): void {
  const skill = scenario.skill_level.toLowerCase();
  void openArenaPath(battleCode.then((code) => code && practicePath(code, skill, scenario.id)));
}

export function resumeScenarioInArena(attempt: ScenarioAttempt, battleCode: string): void {
  void openArenaPath(practicePath(battleCode, skillOf(attempt.scenario_code), attempt.scenario_id));
}

/**
 * Goes by the prefix alone: BEG is beginner, INT intermediate and any other code advanced.
 */
function skillOf(scenarioCode: string): string {
  if (scenarioCode.startsWith("BEG")) return "beginner";
  return scenarioCode.startsWith("INT") ? "intermediate" : "advanced";
}

function practicePath(battleCode: string, skill: string, scenarioId: Id): string {
  // Encoded so that a slash or "&" within either value cannot change the path or its query.
  const [code, scenario] = [battleCode, scenarioId].map(encodeURIComponent);
  return `/arena/${code}?mode=training&skill=${skill}&scenario=${scenario}`;
}
