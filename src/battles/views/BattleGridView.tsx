/*
 * Shows a titled set of battles as cards in a carousel, with a notice for loading, failure or an
 * empty list. It fetches no battles itself: the caller passes them in along with the state of the
 * request. Just the retry button acts on its own, by refreshing the battles directly.
 */
import { useTranslation } from "react-i18next";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import type { Battle } from "../../core/api/battles/types";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../../ui/Button/Button";
import { StackCarousel } from "../../ui/StackCarousel/StackCarousel";
import { BattleCard } from "../card/BattleCard";
import type { BattleHandlers } from "../card/battleHandlers";
import { gridOrder } from "./gridOrder";

interface BattleGridViewProps extends BattleHandlers {
  title: string;
  battles: Battle[];
  /** Says that there are no battles. */
  emptyMessage: string;
  /**
   * Comes before the error in the choice of the notice, so a retry that is loading shows the
   * placeholders and not the old failure.
   */
  isLoading: boolean;
  /** Battles that have arrived stay on screen whatever fails later. */
  error: Error | null;
  hasMore?: boolean;
  isLoadingMore?: boolean;
  /**
   * This and the two props above serve lists that grow; a list of fixed length leaves them out.
   */
  onLoadMore?: () => void;
}

/**
 * Whatever is not named here is a handler for the cards and goes to each of them unchanged.
 */
export function BattleGridView({
  title,
  battles,
  emptyMessage,
  isLoading,
  error,
  hasMore,
  isLoadingMore,
  onLoadMore,
  ...handlers
}: BattleGridViewProps) {
  // The order of the cards depends on the width, so the battles are arranged anew when the window
  // changes between mobile and wider.
  const isMobile = useIsMobile();
  return (
    <StackCarousel
      title={title}
      items={gridOrder(battles, !isMobile)}
      keyExtractor={(battle) => battle.id}
      renderItem={(battle) => <BattleCard battle={battle} {...handlers} />}
      hasMore={hasMore}
      isLoadingMore={isLoadingMore}
      hasFailed={error !== null}
      onLoadMore={onLoadMore}
    >
      {isLoading ? <Loading /> : error ? <Failed /> : <p className="notice">{emptyMessage}</p>}
    </StackCarousel>
  );
}

function Loading() {
  const { t } = useTranslation();
  // One of the three placeholders carries the text, so the status is read out once and not three
  // times.
  return (
    <div className="stack-carousel__track" role="status">
      <div className="stack-carousel__end skeleton">{t("battles.loading")}</div>
      <div className="stack-carousel__end skeleton" />
      <div className="stack-carousel__end skeleton" />
    </div>
  );
}

function Failed() {
  // The refresh is wrapped in a function of its own, so nothing from the press is passed on to it
  // as an argument.
  const { t } = useTranslation();
  return (
    <div className="notice notice--error" role="alert">
      {t("battles.error")}
      <Button size="md" variant="quiet" onPress={() => refreshBattles()}>
        {t("common.tryAgain")}
      </Button>
    </div>
  );
}
