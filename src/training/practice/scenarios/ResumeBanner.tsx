/*
 * Shows the running attempt with its name, time left and number of trades, and a button that hands
 * control back through onResume. It keeps no state and runs no timer, so the time stands still
 * until the parent passes a newer attempt.
 */
import { ChartCandlestick, Clock } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { ScenarioAttempt } from "../../../core/api/training/types";
import { Button } from "../../../ui/Button/Button";
import { formatRemainingTime } from "./scenarioRules";
import "./ResumeBanner.css";

/** The attempt that still runs, with its figures as they were when the page asked. */
export function ResumeBanner({ attempt, onResume }: { attempt: ScenarioAttempt; onResume: () => void }) {
  const { t } = useTranslation();
  // Undefined and null both become null, so one test below leaves out the time for an attempt that
  // reports none. Zero seconds pass that test and show as 0:00; 125 show as 2:05.
  const secondsLeft = attempt.time_remaining_seconds ?? null;
  return (
    <section className="resume-banner">
      <div className="resume-banner__name">
        <span className="status status--live">{t("provingGrounds.scenarios.activeScenario")}</span>
        <h2>{attempt.scenario_name}</h2>
      </div>
      {secondsLeft !== null && (
        <p className="resume-banner__figure">
          <Clock className="icon" />
          <span className="figure">{formatRemainingTime(secondsLeft)}</span>{" "}
          {t("provingGrounds.scenarios.remaining")}
        </p>
      )}
      <p className="resume-banner__figure">
        <ChartCandlestick className="icon" />
        <span className="figure">{attempt.total_trades}</span> {t("provingGrounds.scenarios.trades")}
      </p>
      <Button variant="secondary" size="lg" onPress={onResume}>
        {t("provingGrounds.scenarios.resume")}
      </Button>
    </section>
  );
}
