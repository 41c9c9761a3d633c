/*
 * Stands in for the mission list while it loads, with four placeholder cards built from the class
 * names of the real ones. The style sheets of the button, countdown and carousel are imported
 * directly because those components are not rendered here to bring them along. A class renamed
 * there has to be renamed here too.
 */
import { useTranslation } from "react-i18next";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/CountdownTimer/TimeRail.css";
import "../../ui/CountdownTimer/CountdownTimer.css";
import "../../ui/StackCarousel/StackCarousel.css";
import "../card/BattleCard.css";
import "./MissionCard.css";

/** Cards in the shape of missions, so that nothing moves when these come. */
export function WaitingMissions() {
  const { t } = useTranslation();
  // The status region offers assistive technology only the hidden loading text, since each card is
  // aria-hidden; otherwise its filler words and "00:00" would be read out as content.
  return (
    <div className="stack-carousel__track" role="status">
      <span className="visually-hidden">{t("missions.loading")}</span>
      {[1, 2, 3, 4].map((place) => (
        <div key={place} className="battle-card battle-card--waiting mission-card" aria-hidden>
          <div className="battle-card__time">
            <span className="skeleton">{t("missions.card.timeLimit")}</span>
            <span className="countdown skeleton">00:00</span>
            <div className="time-rail time-rail--upcoming" />
          </div>
          <div className="battle-card__body">
            <div className="mission-card__cover skeleton" />
            <div className="battle-card__heading">
              <span className="status skeleton">{t("missions.status.available")}</span>
              <h3 className="skeleton">{t("missions.loading")}</h3>
            </div>
            <div className="mission-card__text mission-card__blank skeleton" />
          </div>
          <div className="battle-card__actions">
            <span className="button button--md skeleton">{t("missions.actions.joinFree")}</span>
          </div>
        </div>
      ))}
    </div>
  );
}
