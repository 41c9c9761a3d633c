/*
 * Draws the ranked entries as a list, a growing part of them at a time, and keeps track of whose
 * closed deals are unfolded. The entries arrive sorted, so a row's place is simply its position.
 * Each row gets plain values and a stable setter, which lets its memo skip it when nothing about
 * it changed.
 */
import { type CSSProperties, useRef, useState } from "react";
import type { Battle } from "../../core/api/battles/types";
import { useSessionStore } from "../../core/session/sessionStore";
import { useGlidingRows } from "../../ui/useGlidingRows";
import { useSteps } from "../../ui/useSteps";
import { ClosedDealsTable } from "../closedDeals/ClosedDealsTable";
import { RankingRow } from "./RankingRow";
import type { RankingEntry } from "./rankParticipants";

interface RankedRowsProps {
  battle: Battle;
  entries: RankingEntry[];
  look: string;
}

export function RankedRows({ battle, entries, look }: RankedRowsProps) {
  const userId = useSessionStore(({ user }) => user?.userId ?? user?.id);
  // One id for the whole list, so opening somebody's deals closes those that were open before.
  const [openDeals, setOpenDeals] = useState<string | null>(null);
  const shown = entries.slice(0, useSteps(entries.length));

  const order = shown.map((entry) => entry.userId);
  const list = useRef<HTMLOListElement>(null);
  useGlidingRows(list, order);

  // Measured over all entries, not just those shown, so the scale holds still while more rows
  // appear. Gains of 300 and -1200 give 1200; with no gains at all it is 1, never 0.
  const widest = Math.max(1, ...entries.map(({ gain }) => Math.abs(gain)));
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
