/*
 * Draws the placeholder for the scenario browser while its data is pending: three level shapes and
 * six cards in the same container classes as the real ones, so their styles must stay in step.
 */
import { useTranslation } from "react-i18next";
import { GradeRail } from "../GradeRail";
import "./ScenarioCard.css";
import "./ScenarioLevelTabs.css";
import "./WaitingScenarios.css";

/** Levels and cards in their shape, so that nothing moves when they come. */
export function WaitingScenarios() {
  const { t } = useTranslation();
  // Only the hidden text reaches a screen reader; aria-hidden keeps the shapes out, along with the
  // loading text that fills the name line of each card.
  return (
    <div role="status">
      <span className="visually-hidden">{t("common.loading")}</span>
      <div className="waiting-scenarios" aria-hidden>
        <div className="scenario-level-tabs">
          {[1, 2, 3].map((place) => (
            <div key={place} className="waiting-scenarios__level skeleton" />
          ))}
        </div>
        <div className="scenario-grid">
          {[1, 2, 3, 4, 5, 6].map((place) => (
            <div key={place} className="scenario-card">
              <span className="scenario-card__name skeleton">{t("common.loading")}</span>
              <span className="waiting-scenarios__text skeleton" />
              <GradeRail grade={null} />
            </div>
          ))}
        </div>
      </div>
    </div>
  );
}
