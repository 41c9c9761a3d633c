import { type CSSProperties, startTransition, useEffect, useRef, useState } from "react";
import type { Battle } from "../../core/api/battles/types";
import { useSessionStore } from "../../core/session/sessionStore";
import { useGlidingRows } from "../../ui/useGlidingRows";
import { ClosedDealsTable } from "../closedDeals/ClosedDealsTable";
import { RankingRow } from "./RankingRow";
import { type RankingEntry, STARTING_EQUITY } from "./rankParticipants";

interface RankedRowsProps {
  battle: Battle;
  entries: RankingEntry[];
  look: string;
}

/** More than a window shows, and few enough to render between two ticks of the clock. */
const ROWS_AT_ONCE = 40;

export function RankedRows({ battle, entries, look }: RankedRowsProps) {
  const userId = useSessionStore(({ user }) => user?.userId ?? user?.id);
  const [openDeals, setOpenDeals] = useState<string | null>(null);
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  const shown = entries.slice(0, limit);

  // Hundreds follow in small steps: one big one would hold up the page, or be interrupted for ever.
  const hasMore = limit < entries.length;
  useEffect(() => {
    if (hasMore) startTransition(() => setLimit(limit + ROWS_AT_ONCE));
  }, [hasMore, limit]);

  const order = shown.map((entry) => entry.userId);
  const list = useRef<HTMLOListElement>(null);
  useGlidingRows(list, order);

  const widest = Math.max(1, ...entries.map(({ equity }) => Math.abs(equity - STARTING_EQUITY)));
  return (
    <ol ref={list} className="ranking__list" style={{ "--widest": widest } as CSSProperties}>
      {shown.map((entry, index) => (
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
  );
}
