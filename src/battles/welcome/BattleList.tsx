/*
 * Turns one battle query's outcome into a placeholder, a failure notice with a retry, or a list of
 * BattleItem rows. The states are tested in that order, so a caller may pass leftover battles
 * while loading or after a failure without their being drawn.
 */
import { useTranslation } from "react-i18next";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import type { Battle } from "../../core/api/battles/types";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { BattleItem } from "./BattleItem";
import type { WelcomeHandlers } from "./useWelcomeHandlers";
import "./BattleItem.css";

interface BattleListProps extends WelcomeHandlers {
  battles: Battle[];
  isLoading: boolean;
  /**
   * The translated message to show; null means that nothing failed.
   */
  failure: string | null;
  isActive?: boolean;
  /** Battles that the user can no longer join. */
  closedIds?: string[];
}

/**
 * Rows appear in the order given, without sorting or cutting. An empty array gives an empty list
 * with no notice. The handlers pass through untouched to each row.
 */
export function BattleList({
  battles,
  isLoading,
  failure,
  isActive = false,
  closedIds = [],
  ...handlers
}: BattleListProps) {
  const { t } = useTranslation();
  // The three placeholder rows are hidden from screen readers, which get the loading text instead.
  if (isLoading) {
    return (
      <div role="status">
        <span className="visually-hidden">{t("common.loading")}</span>
        {[1, 2, 3].map((place) => (
          <div key={place} className="welcome-battle welcome-battle--waiting" aria-hidden>
            <span className="welcome-battle__cover skeleton" />
            <span className="skeleton" />
          </div>
        ))}
      </div>
    );
  }
  if (failure) return <LoadFailure message={failure} onRetry={refreshBattles} />;
  return (
    <ul>
      {battles.map((battle) => (
        <BattleItem
          key={battle.id}
          battle={battle}
          isActive={isActive}
          isClosed={closedIds.includes(battle.id)}
          {...handlers}
        />
      ))}
    </ul>
  );
}
