/*
 * Loads a battle's ranking and shows it as column headings with ranked rows, as placeholders while
 * it waits, or as a failure with a retry. The raw answer goes through rankParticipants on its way
 * to RankedRows, so the order is settled before any row is drawn. The battle's status and the
 * place the list stands in are merged into one look, which decides what figures the rows show.
 */
import { useQuery } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import { rankingQuery } from "../../core/api/battles/battleRanking";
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
  /**
   * Changes the styling class alone, and not before the battle has started.
   */
  isJoined: boolean;
}

/**
 * The headings follow the order in which a row prints its figures, so the two must be changed
 * together.
 */
const COLUMNS = {
  ACTIVE: ["battleDetail.closedPnl", "battleDetail.openPnl", "battleDetail.equity"],
  PAST: ["battleDetail.rewardColumn", "battleDetail.expColumn", "battleDetail.equityColumn"],
} as const;

/** A battle's ranking: its participants, called Quellors, from the first place to the last. */
export function QuellorsList({ battle, element = "battleDetail", isJoined }: QuellorsListProps) {
  const { t } = useTranslation();
  const status = battle.battle_status;
  const isUpcoming = status === BattleStatus.UPCOMING;

  // isLoadingError is true when the first load failed and there is nothing to show. A later
  // refresh that fails leaves the rows on screen.
  const { data: ranking, isLoadingError, refetch } = useQuery(rankingQuery(battle));
  // The ids are joined into one string because the hook compares with !==, and a new array on each
  // render would look like news every time.
  useFreshRanking(battle.id, battle.participants?.map(({ user_id }) => user_id).join());

  // The rows test for "past" and "modal" by name, so these values are more than class names.
  const look = element === "modal" ? "modal" : status.toLowerCase();
  // False in the modal and before the start, where there are no headings. A status other than PAST
  // gets the ACTIVE ones.
  const columns = element === "battleDetail" && !isUpcoming && COLUMNS[status === "PAST" ? "PAST" : "ACTIVE"];

  return (
    <div className={`ranking ranking--${look} ${isJoined && !isUpcoming ? "ranking--placed" : ""}`}>
      {isLoadingError && <LoadFailure message={t("battleDetail.battleError")} onRetry={refetch} />}
      {columns && !isLoadingError && (
        <div className="ranking__columns" aria-hidden>
          {columns.map((column) => (
            <span key={column}>{t(column).toUpperCase()}</span>
          ))}
        </div>
      )}
      {ranking && <RankedRows battle={battle} entries={rankParticipants(ranking)} look={look} />}
      {!ranking && !isLoadingError && <WaitingRows count={battle.participants?.length ?? 0} />}
    </div>
  );
}

/** As high as the list to come, as far as the eye reaches. */
function WaitingRows({ count }: { count: number }) {
  const { t } = useTranslation();
  // Between 1 and 20 rows: a count of 0 gives 1, 7 gives 7, and 500 gives 20.
  const rows = Array.from({ length: Math.min(20, Math.max(1, count)) }, (_, index) => index);
  return (
    <div className="ranking__waiting" role="status" aria-label={t("common.loading")}>
      {rows.map((row) => (
        <span key={row} className="skeleton" />
      ))}
    </div>
  );
}
