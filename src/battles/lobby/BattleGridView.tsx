/*
 * Shows a list of battles as a carousel of cards and prepares what stands in for the cards:
 * placeholders, a failure message with a retry, or a notice that there are none. The list comes in
 * with its loading state, so nothing is fetched here except through the retry. The handlers go
 * unchanged to each card.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import type { Battle } from "../../core/api/battles/types";
import { useIsMobile } from "../../core/useIsMobile";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { StackCarousel } from "../../ui/StackCarousel/StackCarousel";
import { BattleCard } from "../card/BattleCard";
import type { BattleHandlers } from "../card/battleHandlers";
import { WaitingCard } from "../card/WaitingCard";
import { gridOrder } from "./gridOrder";
import "../../ui/StackCarousel/StackCarousel.css";

interface BattleGridViewProps {
  title: string;
  /** The battles are running: their cards are higher. */
  isActive?: boolean;
  /** Says that there are no battles. */
  emptyMessage: string;
  /**
   * Data is an array even before the first answer, since it is put in order on every render. The
   * last three fields may be left out by a list that has no further pages.
   */
  list: {
    data: Battle[];
    loading: boolean;
    /**
     * Null means no failure. Any error marks the carousel as failed, even while cards are there.
     */
    error: Error | null;
    hasMore?: boolean;
    isLoadingMore?: boolean;
    loadMore?: () => void;
  };
  handlers: BattleHandlers;
  /** Under the empty message: what the user can do instead. */
  children?: ReactNode;
}

/** A row of battle cards. Those that have arrived stay, whatever fails later. */
export function BattleGridView({
  title,
  isActive = false,
  emptyMessage,
  list,
  handlers,
  children,
}: BattleGridViewProps) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  return (
    <StackCarousel
      title={title}
      items={gridOrder(list.data, !isMobile)}
      keyExtractor={(battle) => battle.id}
      renderItem={(battle) => <BattleCard battle={battle} {...handlers} />}
      hasMore={list.hasMore}
      isLoadingMore={list.isLoadingMore}
      hasFailed={list.error !== null}
      onLoadMore={list.loadMore}
    >
      {list.loading ? (
        <Loading isActive={isActive} />
      ) : list.error ? (
        <LoadFailure message={t("battles.error")} onRetry={refreshBattles} />
      ) : (
        <div className="notice">
          <p>{emptyMessage}</p>
          {children}
        </div>
      )}
    </StackCarousel>
  );
}

/**
 * Four placeholders fill the track. The hidden text gives the status role something to announce.
 */
function Loading({ isActive }: { isActive: boolean }) {
  const { t } = useTranslation();
  return (
    <div className="stack-carousel__track" role="status">
      <span className="visually-hidden">{t("battles.loading")}</span>
      {[1, 2, 3, 4].map((place) => (
        <WaitingCard key={place} isActive={isActive} />
      ))}
    </div>
  );
}
