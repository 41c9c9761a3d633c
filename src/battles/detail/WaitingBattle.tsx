/*
 * Fills the page's own layout classes with skeleton blocks while there is no battle to show. The
 * blocks hold no text, so the status role and its label tell screen readers that something is
 * loading.
 */
import { useTranslation } from "react-i18next";
import { BattleHeader } from "./header/BattleHeader";
import "./BattleDetailPage.css";

/** In the shape of the page to come. */
export function WaitingBattle() {
  const { t } = useTranslation();
  return (
    <>
      <BattleHeader />
      <div className="battle-page__main" role="status" aria-label={t("common.loading")}>
        <div className="battle-page__about">
          <span className="skeleton battle-page__waiting-name" />
          <span className="skeleton battle-page__waiting-clock" />
        </div>
        <div className="battle-page__arena">
          <span className="skeleton battle-page__preview" />
        </div>
      </div>
    </>
  );
}
