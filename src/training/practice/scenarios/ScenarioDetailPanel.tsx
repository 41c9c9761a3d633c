/*
 * Lays out what a scenario asks and allows, and offers to start it. Objectives and rules come as
 * ready texts from scenarioObjectives and scenarioRules and are drawn by Term, markets and symbols
 * by Chips. The panel keeps no state: a press on start hands the scenario to onStart, and
 * isLoading and hasActiveAttempt come back as props that settle the button's text and whether it
 * can be pressed.
 */
import { ChevronLeft, CircleCheck, Minus, Sparkles, Target, TriangleAlert } from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { Scenario } from "../../../core/api/training/types";
import { useBackButton } from "../../../core/platform/backButton";
import { useFocusOnMount } from "../../../core/useFocusOnMount";
import { Button } from "../../../ui/Button/Button";
import { formatWholeUsd } from "./scenarioRules";
import { scenarioObjectives, scenarioRules } from "./scenarioTerms";
import "./ScenarioDetailPanel.css";

interface ScenarioDetailPanelProps {
  scenario: Scenario;
  /**
   * Serves the visible back button and the one behind useBackButton, so both ways out do the same.
   */
  onBack: () => void;
  /**
   * The panel itself looks at neither the lock nor the id of the scenario; the browser's start
   * function does so before it sends a request.
   */
  onStart: (scenario: Scenario) => void;
  /** A start is under way. */
  isLoading: boolean;
  /**
   * While true, the start button is disabled and a warning under it gives the reason.
   */
  hasActiveAttempt: boolean;
}

/** All that is to know before a scenario is started. */
export function ScenarioDetailPanel({
  scenario,
  onBack,
  onStart,
  isLoading,
  hasActiveAttempt,
}: ScenarioDetailPanelProps) {
  const { t } = useTranslation();
  // Worked out before the markup because an empty list leaves out the whole section with its
  // heading. The section of rules is drawn in any case.
  const objectives = scenarioObjectives(scenario, t);
  useBackButton(onBack);
  // The back button takes the focus when the panel mounts. An objective's key joins label and
  // value, so two objectives may share a label; rules are keyed by label alone, so their labels
  // must differ. isEnabled is split off before the spread, because it picks class and icon here
  // and is no prop of Term.
  return (
    <section className="scenario-detail-panel">
      <Button
        ref={useFocusOnMount<HTMLButtonElement>()}
        className="scenario-detail-panel__back"
        variant="tertiary"
        size="md"
        icon={<ChevronLeft className="icon icon--directional" />}
        onPress={onBack}
      >
        {t("common.back")}
      </Button>
      <div className="scenario-detail-panel__about">
        <h2>{scenario.name}</h2>
        <p>{scenario.description}</p>
        <dl className="scenario-detail-panel__facts">
          <div>
            <dt>{t("provingGrounds.scenarios.startingEquity")}</dt>
            <dd className="figure">{formatWholeUsd(scenario.starting_equity)}</dd>
          </div>
          {scenario.best_grade && (
            <div>
              <dt>{t("provingGrounds.scenarios.bestGrade")}</dt>
              <dd>{scenario.best_grade}</dd>
            </div>
          )}
        </dl>
        <Chips title={t("provingGrounds.scenarios.allowedMarkets")} texts={scenario.allowed_market_types} />
        <Chips title={t("provingGrounds.scenarios.allowedSymbols")} texts={scenario.allowed_symbols} />
        {scenario.ai_hints_enabled && (
          <section>
            <h3>{t("provingGrounds.scenarios.aiHints")}</h3>
            <p className="scenario-detail-panel__hint scenario-detail-panel__item--enabled">
              <Sparkles className="icon" />
              <span>
                <b>{t("provingGrounds.scenarios.aiHintsActive")}</b>
                {t("provingGrounds.scenarios.aiHintsDesc")}
              </span>
            </p>
          </section>
        )}
      </div>
      <div className="scenario-detail-panel__terms">
        {objectives.length > 0 && (
          <section>
            <h3>{t("provingGrounds.scenarios.objectives.title")}</h3>
            <dl>
              {objectives.map((objective) => (
                <Term
                  key={objective.label + objective.value}
                  {...objective}
                  icon={<Target className="icon" />}
                />
              ))}
            </dl>
          </section>
        )}
        <section>
          <h3>{t("provingGrounds.scenarios.constraints.title")}</h3>
          <dl>
            {scenarioRules(scenario, t).map(({ isEnabled, ...rule }) => (
              <Term
                key={rule.label}
                {...rule}
                className={`scenario-detail-panel__item--${isEnabled ? "enabled" : "disabled"}`}
                icon={isEnabled ? <CircleCheck className="icon" /> : <Minus className="icon" />}
              />
            ))}
          </dl>
        </section>
      </div>
      <div className="scenario-detail-panel__start">
        {scenario.total_attempts > 0 && (
          <p>
            {t("provingGrounds.scenarios.previousAttempts")}:{" "}
            <span className="figure">{scenario.total_attempts}</span>
          </p>
        )}
        <Button size="lg" disabled={hasActiveAttempt} pending={isLoading} onPress={() => onStart(scenario)}>
          {t(startTextKey(isLoading, hasActiveAttempt, scenario.total_attempts))}
        </Button>
        {hasActiveAttempt && (
          <p className="scenario-detail-panel__warning">
            <TriangleAlert className="icon" />
            {t("provingGrounds.scenarios.activeAttemptWarning")}
          </p>
        )}
      </div>
    </section>
  );
}

/**
 * The order of the tests counts: a fresh answer can already bring the new attempt while the start
 * is still marked as under way, and then the loading text wins over the request to finish the
 * other attempt. With neither, 0 attempts give "start" and 2 give "tryAgain".
 */
function startTextKey(isLoading: boolean, hasActiveAttempt: boolean, attempts: number) {
  if (isLoading) return "common.loading";
  if (hasActiveAttempt) return "provingGrounds.scenarios.completeFirst";
  return attempts > 0 ? "provingGrounds.scenarios.tryAgain" : "provingGrounds.scenarios.start";
}

interface TermProps {
  icon: ReactNode;
  label: string;
  value: string;
  /**
   * Rules use it to mark enabled or disabled; objectives leave it out, and React then sets no
   * class.
   */
  className?: string;
}

/**
 * One dt and dd pair grouped by a div, which HTML allows directly inside a dl, so the caller has
 * to supply the dl.
 */
function Term({ icon, label, value, className }: TermProps) {
  return (
    <div className={className}>
      {icon}
      <dt>{label}</dt>
      <dd>{value}</dd>
    </div>
  );
}

/**
 * Each text is also its own React key, so a list must not hold the same text twice.
 */
function Chips({ title, texts }: { title: string; texts: string[] | null }) {
  // Null gives undefined here and an empty list gives 0, so both draw nothing, not even the title.
  if (!texts?.length) return null;
  return (
    <section>
      <h3>{title}</h3>
      <ul className="scenario-detail-panel__chips">
        {texts.map((text) => (
          <li key={text} className="tag">
            {text}
          </li>
        ))}
      </ul>
    </section>
  );
}
