/*
 * Shows the participants of a battle under a header that follows its flags: the title speaks of a
 * ranking once the battle has started, and the refresh button is there only for participants while
 * it runs.
 */
import { useTranslation } from "react-i18next";
import type { Battle } from "../../core/api/battles/types";
import { QuellorsList } from "../ranking/QuellorsList";
import { RankingRefreshButton } from "../ranking/RankingRefreshButton";
import type { BattleFlags } from "./battleFlags";
import "./BattleDetailPage.css";

export function RankingSection({ battle, flags }: { battle: Battle; flags: BattleFlags }) {
  const { t } = useTranslation();
  const { isActive, isPast, isJoined, isPracticeArena } = flags;
  // Counts 0 when the record has no participants. With 3 of 10 the header reads "3 / 10 traders",
  // in the practice arena just "3 traders".
  const traders = battle.participants?.length ?? 0;
  return (
    <section className="battle-ranking">
      <div className="battle-ranking__header">
        <h2>{t(isActive || isPast ? "battleDetail.info.ranking" : "battleDetail.info.quellors")}</h2>
        {isPast && (
          <span>
            {traders} {t("battleDetail.info.quellors")}
          </span>
        )}
        <span>
          {traders}
          {!isPracticeArena && ` / ${battle.max_participants ?? 0}`} traders
        </span>
        {isActive && isJoined && <RankingRefreshButton battle={battle} />}
      </div>
      <QuellorsList battle={battle} isJoined={isJoined} />
    </section>
  );
}
