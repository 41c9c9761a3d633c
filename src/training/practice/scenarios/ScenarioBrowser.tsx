/*
 * Lets the user pick a level, look into a scenario and start it, or resume the attempt that still
 * runs. The data comes from one query, while level, selection and failure are local state. A start
 * goes from the detail panel through start to joinAndStart, which joins a training session and
 * then starts the scenario, while the parent already holds the promise of the battle code. Once
 * that promise has settled the scenarios are asked for anew, so that the page learns of the
 * attempt.
 */
import { ChevronDown, Dumbbell, TriangleAlert } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { askForScenariosAnew, useScenarios } from "../../../core/api/training/trainingQueries";
import { trainingService } from "../../../core/api/training/trainingService";
import type { Id, Scenario, ScenarioAttempt, SkillLevel } from "../../../core/api/training/types";
import { describeError } from "../../../core/describeError";
import { Button } from "../../../ui/Button/Button";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { ResumeBanner } from "./ResumeBanner";
import { ScenarioCard } from "./ScenarioCard";
import { ScenarioDetailPanel } from "./ScenarioDetailPanel";
import { ScenarioLevelTabs } from "./ScenarioLevelTabs";
import { initialLevel, openScenarios } from "./scenarioRules";
import { unlockText } from "./unlockText";
import { WaitingScenarios } from "./WaitingScenarios";
import "./ScenarioCard.css";
import "./ScenarioBrowser.css";

interface ScenarioBrowserProps {
  /** Called by the press itself; the battle code follows once the start is accepted, null when refused. */
  onScenarioStart: (scenario: Scenario, battleCode: Promise<string | null>) => void;
  /**
   * The code is a plain string here, because the resume banner is drawn only when both the attempt
   * and its code are known.
   */
  onScenarioResume: (attempt: ScenarioAttempt, battleCode: string) => void;
}

/**
 * Each word is also the last part of a translation key under provingGrounds.scenarios, so a new
 * one needs its text there.
 */
type StartFailure = "invalidScenario" | "joinError" | "startError";

/** Practice scenarios by level: to choose, to look into and to start. */
export function ScenarioBrowser({ onScenarioStart, onScenarioResume }: ScenarioBrowserProps) {
  const { t } = useTranslation();
  const { data, isPending, refetch } = useScenarios();
  // Undefined until the user picks a level or a scenario; until then the level follows the
  // progression.
  const [chosenLevel, setChosenLevel] = useState<SkillLevel>();
  // The key is kept and not the scenario itself, so that the selection survives an answer that
  // brings new objects.
  const [selectedKey, setSelectedKey] = useState<Id>();
  // The scenario that was open before the latest selection; when the user goes back, its card
  // takes the focus.
  const [lastSelectedKey, setLastSelectedKey] = useState<Id>();
  const [isBrowsingOthers, setBrowsingOthers] = useState(false);
  const [isStarting, setStarting] = useState(false);
  const [failure, setFailure] = useState<StartFailure>();

  // The hooks stand above these early returns, because React needs the same hooks in the same
  // order on every render.
  if (isPending) return <WaitingScenarios />;
  if (!data) {
    return (
      <LoadFailure
        message={t("provingGrounds.scenarios.loadError")}
        retryLabel={t("common.retry")}
        onRetry={refetch}
      />
    );
  }
  if (data.scenarios.length === 0) {
    return <p className="notice">{t("provingGrounds.scenarios.noScenarios")}</p>;
  }

  const { progression, activeAttempt, battleCode, levelAccess } = data;
  const level = chosenLevel ?? initialLevel(progression);
  const scenarios = openScenarios(data.scenarios, level);
  // The search covers just the open scenarios of the current level. A key that is no longer among
  // them gives undefined, and the list is drawn in place of the panel.
  const selected = scenarios.find((scenario) => keyOf(scenario) === selectedKey);
  const unlock = unlockText(level, levelAccess, t);

  function select(scenario: Scenario | undefined) {
    // A new answer may suggest another level; what is being looked at stays.
    setChosenLevel(level);
    // selectedKey still has the value of this render, whatever the setters do. Going back from a
    // scenario with key 7 therefore stores 7 here and undefined as the selection, and the card of
    // 7 gets the focus.
    setLastSelectedKey(selectedKey);
    setSelectedKey(scenario && keyOf(scenario));
    // A scenario chosen from the list under the panel folds that list again.
    setBrowsingOthers(false);
  }

  // A change of level also closes the open scenario, forgets which card was to get the focus and
  // clears the last failure.
  function selectLevel(next: SkillLevel) {
    setChosenLevel(next);
    setSelectedKey(undefined);
    setLastSelectedKey(undefined);
    setFailure(undefined);
  }

  // Ignores a locked scenario and any press while an attempt runs. A scenario without an id can be
  // opened, but ends here with a message before a request is sent.
  function start(scenario: Scenario) {
    if (!scenario.is_unlocked || activeAttempt) return;
    if (!scenario.id) {
      setFailure("invalidScenario");
      return;
    }
    setStarting(true);
    setFailure(undefined);
    // Not awaited, so that the parent receives the promise within the press itself. joinAndStart
    // catches the rejections of both requests and gives null, so a refusal reaches the parent as a
    // value and not as an error.
    const accepted = joinAndStart(scenario, setFailure);
    onScenarioStart(scenario, accepted);
    // Until the page knows of the attempt, a second press would join another session.
    void accepted.then(askForScenariosAnew).finally(() => setStarting(false));
  }

  // Built once for two places: the main view when nothing is selected, or the folding part under
  // the detail panel. A level without open scenarios gets a notice instead, with the unlock text
  // if there is one.
  const list = scenarios.length ? (
    <ol className="scenario-grid">
      {scenarios.map((scenario) => (
        <li key={keyOf(scenario)}>
          <ScenarioCard
            scenario={scenario}
            isSelected={scenario === selected}
            isFocused={!selected && keyOf(scenario) === lastSelectedKey}
            onSelect={select}
          />
        </li>
      ))}
    </ol>
  ) : (
    <div className="notice">
      <p>{t("provingGrounds.scenarios.noScenariosForLevel")}</p>
      {unlock && <p>{unlock}</p>}
    </div>
  );

  // The panel is keyed by selectedKey, so choosing another scenario while one is open mounts a new
  // panel, and its back button takes the focus again.
  return (
    <>
      {activeAttempt && battleCode && (
        <ResumeBanner attempt={activeAttempt} onResume={() => onScenarioResume(activeAttempt, battleCode)} />
      )}
      <ScenarioLevelTabs
        selectedLevel={level}
        onSelectLevel={selectLevel}
        progression={progression}
        levelAccess={levelAccess}
      />
      {failure && (
        <p className="scenario-browser__error notice notice--error" role="alert">
          <TriangleAlert className="icon" />
          {t(`provingGrounds.scenarios.${failure}`)}
        </p>
      )}
      {selected ? (
        <>
          <ScenarioDetailPanel
            key={selectedKey}
            scenario={selected}
            onBack={() => select(undefined)}
            onStart={start}
            isLoading={isStarting}
            hasActiveAttempt={Boolean(activeAttempt)}
          />
          <Button
            variant="quiet"
            size="md"
            className={`scenario-browser__accordion-header ${
              isBrowsingOthers ? "scenario-browser__accordion-header--expanded" : ""
            }`}
            aria-expanded={isBrowsingOthers}
            icon={<Dumbbell className="icon" />}
            onPress={() => setBrowsingOthers(!isBrowsingOthers)}
          >
            {t("provingGrounds.scenarios.browseOther")} ({scenarios.length})
            <ChevronDown className="icon scenario-browser__chevron" />
          </Button>
          {isBrowsingOthers && list}
        </>
      ) : (
        list
      )}
    </>
  );
}

/** A scenario may lack its id; it can be looked at all the same. */
function keyOf({ id, name }: Scenario): Id {
  // With || an empty id falls back to the name as well, not just a missing one.
  return id || name;
}

/** The code of the arena in which the scenario now runs; null when it was refused. */
async function joinAndStart(
  scenario: Scenario,
  onFailure: (failure: StartFailure) => void,
): Promise<string | null> {
  // After a failed join the handler returns nothing, so session is undefined and the check below
  // ends with null before the start is requested.
  const session = await trainingService.joinTraining(scenario.skill_level).catch((error) => {
    console.error("Failed to join training:", describeError(error));
    onFailure("joinError");
  });
  if (!session) return null;
  try {
    // The code is handed out only after the start has been accepted; a refusal is reported through
    // onFailure and becomes null.
    await trainingService.startScenario(scenario.id);
    return session.battle_code;
  } catch (error) {
    console.error("Failed to start scenario:", describeError(error));
    onFailure("startError");
    return null;
  }
}
