import { type CSSProperties, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useBattleParticipants, useParticipantMetrics } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { BattleStatus } from "../../core/api/enums";
import { useSessionStore } from "../../core/session/sessionStore";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { ClosedDealsTable } from "../closedDeals/ClosedDealsTable";
import { RankingRow } from "./RankingRow";
import { rankParticipants, STARTING_EQUITY } from "./rankParticipants";
import { useFreshRanking } from "./useFreshRanking";
import { useGlidingRows } from "./useGlidingRows";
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
  const userId = useSessionStore(({ user }) => user?.userId ?? user?.id);
  const [openDeals, setOpenDeals] = useState<string | null>(null);
  const status = battle.battle_status;
  const isUpcoming = status === BattleStatus.UPCOMING;

  const participants = useBattleParticipants(battle.id);
  const metrics = useParticipantMetrics(battle.id, !isUpcoming);
  useFreshRanking(battle);

  const needed = isUpcoming ? [participants] : [participants, metrics];
  const failed = needed.filter((query) => query.isError && !query.data);
  const figures = isUpcoming ? participants : metrics;
  const entries = rankParticipants(participants.data, isUpcoming ? undefined : metrics.data);
  const order = entries.map((entry) => entry.userId);
  const list = useRef<HTMLOListElement>(null);
  useGlidingRows(list, order);

  const look = element === "modal" ? "modal" : status.toLowerCase();
  const columns = element === "battleDetail" && !isUpcoming && COLUMNS[status === "PAST" ? "PAST" : "ACTIVE"];
  const widest = Math.max(1, ...entries.map(({ equity }) => Math.abs(equity - STARTING_EQUITY)));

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
        figures.data && (
          <ol ref={list} className="ranking__list" style={{ "--widest": widest } as CSSProperties}>
            {entries.map((entry, index) => (
              <RankingRow
                key={entry.userId}
                {...entry}
                place={index + 1}
                look={look}
                isMine={entry.userId === String(userId)}
                isCreator={entry.userId === battle.created_by}
                isOpen={entry.userId === openDeals}
                onToggleDeals={setOpenDeals}
              >
                {entry.userId === openDeals && (
                  <ClosedDealsTable battleId={battle.id} accountId={entry.accountId} />
                )}
              </RankingRow>
            ))}
          </ol>
        )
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
