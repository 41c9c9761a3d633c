/*
 * Draws a placeholder with the same class names and structure as a real battle card, so both take
 * up the same room. It uses plain elements in place of the button, countdown and time rail
 * components, and therefore has to import their styles itself. Changes to the card's layout need
 * to be repeated here, or the page will jump when battles arrive.
 */
import { useTranslation } from "react-i18next";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/CountdownTimer/TimeRail.css";
import "../../ui/CountdownTimer/CountdownTimer.css";
import "./BattleCard.css";

/** The shape of a battle's card, filled with texts nobody sees, so that nothing moves when battles come. */
export function WaitingCard({ isActive }: { isActive: boolean }) {
  // Real translations serve as filler, so the widths suit the user's language.
  const { t } = useTranslation();
  // These labels also fill the value cells; only their size matters, not what they say.
  const details = ["battleCard.startDate", "upcomingBattle.duration", "upcomingBattle.traders"] as const;
  // Three buttons, as on the card of a battle the user has joined.
  const buttons = ["battleItem.joined", "upcomingBattle.learnMore", "battleRules.button"] as const;
  // Hidden from screen readers, which would otherwise read out the filler. A running battle gets
  // the additional profit row.
  return (
    <div className="battle-card battle-card--waiting" aria-hidden>
      <div className="battle-card__time">
        <span className="skeleton">{t("battleItem.startsIn")}</span>
        <span className="countdown skeleton">00 00 00</span>
        <div className={isActive ? "time-rail" : "time-rail time-rail--upcoming"} />
      </div>
      <div className="battle-card__body">
        <div className="battle-card__cover skeleton" />
        <div className="battle-card__heading">
          <h3 className="skeleton">{t("battles.loading")}</h3>
        </div>
        <dl className="battle-card__details">
          {isActive && (
            <div className="battle-card__pnl">
              <dt className="skeleton">{t("activeBattle.pnl")}</dt>
              <dd className="skeleton">+0,000.00</dd>
            </div>
          )}
          {details.map((label) => (
            <div key={label}>
              <dt>
                <span className="skeleton">{t(label)}</span>
              </dt>
              <dd>
                <span className="skeleton">{t(label)}</span>
              </dd>
            </div>
          ))}
        </dl>
      </div>
      <div className="battle-card__actions">
        {buttons.map((label) => (
          <span key={label} className="button button--md skeleton">
            {t(label)}
          </span>
        ))}
      </div>
    </div>
  );
}
