import { useTranslation } from "react-i18next";
import { useBattleParticipants, useParticipantMetrics } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { BattleStatus } from "../../core/api/enums";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { RankedRows } from "./RankedRows";
import { rankParticipants } from "./rankParticipants";
import { useFreshRanking } from "./useFreshRanking";
import "./QuellorsList.css";

interface QuellorsListProps {
  battle: Battle;
  /** The modal tells who is in and who leads, without figures. */
  element?: "battleDetail" | "modal";
  isJoined: boolean;
}

const COLUMNS = {
  ACTIVE: ["battleDetail.closedPnl", "battleDetail.openPnl", "battleDetail.equity"],
  PAST: ["battleDetail.rewardColumn", "battleDetail.expColumn", "battleDetail.equityColumn"],
} as const;

/** The participants of a battle, from the first place to the last. */
export function QuellorsList({ battle, element = "battleDetail", isJoined }: QuellorsListProps) {
  const { t } = useTranslation();
  const status = battle.battle_status;
  const isUpcoming = status === BattleStatus.UPCOMING;

  const participants = useBattleParticipants(battle.id);
  const metrics = useParticipantMetrics(battle.id, !isUpcoming);
  useFreshRanking(battle);

  const needed = isUpcoming ? [participants] : [participants, metrics];
  const failed = needed.filter((query) => query.isError && !query.data);
  const figures = isUpcoming ? participants : metrics;
  const entries = rankParticipants(participants.data, isUpcoming ? undefined : metrics.data);

  const look = element === "modal" ? "modal" : status.toLowerCase();
  const columns = element === "battleDetail" && !isUpcoming && COLUMNS[status === "PAST" ? "PAST" : "ACTIVE"];

  return (
    <div className={`ranking ranking--${look} ${isJoined && !isUpcoming ? "ranking--placed" : ""}`}>
      {failed.length > 0 && (
        <LoadFailure
          message={t("battleDetail.battleError")}
          isRetrying={failed.some((query) => query.isFetching)}
          onRetry={() => Promise.all(failed.map((query) => query.refetch()))}
        />
      )}
      {columns && !metrics.isLoadingError && (
        <div className="ranking__columns" aria-hidden>
          {columns.map((column) => (
            <span key={column}>{t(column).toUpperCase()}</span>
          ))}
        </div>
      )}
      {needed.some((query) => query.isPending) ? (
        <WaitingRows count={battle.participants?.length ?? 0} />
      ) : (
        figures.data && <RankedRows battle={battle} entries={entries} look={look} />
      )}
    </div>
  );
}

/** As high as the list to come, as far as the eye reaches. */
function WaitingRows({ count }: { count: number }) {
  const { t } = useTranslation();
  const rows = Array.from({ length: Math.min(20, Math.max(1, count)) }, (_, index) => index);
  return (
    <div className="ranking__waiting" role="status" aria-label={t("common.loading")}>
      {rows.map((row) => (
        <span key={row} className="skeleton" />
      ))}
    </div>
  );
}
