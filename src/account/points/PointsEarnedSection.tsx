/*
 * Shows one page of the points history, with tabs for the type of points, a pager and a sortable
 * list. Type, sort order and page number are state here, and together they are the arguments of
 * the paged query, so a change to one of them is what brings other rows. The answer goes down to
 * the list, whose sort requests come back up as callbacks. Revealing rewards is left to the
 * parent: the "new rewards" button and the claim handler are merely passed through.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useRankingTransactionsPaged } from "../../core/api/ranking/rankingQueries";
import type { PointsTransaction, PointsType } from "../../core/api/ranking/types";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../../ui/Button/Button";
import { PageSteps } from "../../ui/Pager/Pager";
import { Pill } from "../../ui/Pill/Pill";
import type { Sort } from "../../ui/SortableHeader/sort";
import { Spinner } from "../../ui/Spinner/Spinner";
import { PointsList, type PointsSortField } from "./PointsList";
import type { Reveals } from "./rewards";
import "./PointsEarnedSection.css";

const POINTS_PAGE_SIZE = 10;

const TABS: [PointsType, "pointsRewards.rewardPoints" | "pointsRewards.tierPoints"][] = [
  ["REWARD", "pointsRewards.rewardPoints"],
  ["TIER", "pointsRewards.tierPoints"],
];

interface PointsEarnedSectionProps {
  reveals: Reveals;
  /**
   * Comes from the parent, not from the ten rows on show, so it also counts rewards on other
   * pages.
   */
  unrevealedCount: number;
  onNewRewardsClick: () => void;
  onClaimReward: (reward: PointsTransaction) => void;
}

export function PointsEarnedSection({
  reveals,
  unrevealedCount,
  onNewRewardsClick,
  onClaimReward,
}: PointsEarnedSectionProps) {
  const { t } = useTranslation();
  // On narrow screens the count is a badge in the reward tab; otherwise a separate button carries
  // it, and only while that tab is selected.
  const isNarrow = useIsMobile(1024);
  const [pointsType, setPointsType] = useState<PointsType>("REWARD");
  const [sort, setSort] = useState<Sort<PointsSortField>>({ field: "createdAt", order: "desc" });
  // Counted from zero: 0 is the first page.
  const [page, setPage] = useState(0);
  const history = useRankingTransactionsPaged({
    pointsType,
    sortField: sort.field,
    sortOrder: sort.order,
    page,
    size: POINTS_PAGE_SIZE,
  });
  const { data, isFetching } = history;
  // Until data arrives this is 1, and the pager is drawn in its waiting style. Once data is there,
  // a total of 0 or 1 removes the pager.
  const totalPages = data?.totalPages ?? 1;

  return (
    <section>
      <div className="points__header">
        <h2>{t("pointsRewards.pointsEarned")}</h2>
        {(!data || totalPages > 1) && (
          <nav
            className={`points__pager ${data ? "" : "points__pager--waiting"}`}
            aria-label={t("pointsRewards.pointsEarned")}
          >
            <PageSteps
              page={page}
              totalPages={totalPages}
              onChange={setPage}
              labels={["Previous page", "Next page"]}
            />
          </nav>
        )}
        <div className="points__tabs">
          {TABS.map(([type, label]) => (
            <Pill
              key={type}
              isSelected={type === pointsType}
              onChange={() => {
                setPointsType(type);
                // The other type may have fewer pages. React applies both updates in one render,
                // so going from page 4 of REWARD to TIER asks for page 0 at once, never for page 4
                // of TIER.
                setPage(0);
              }}
            >
              {t(label)}
              {isNarrow && type === "REWARD" && unrevealedCount > 0 && (
                <span className="count">{unrevealedCount}</span>
              )}
            </Pill>
          ))}
          {!isNarrow && pointsType === "REWARD" && unrevealedCount > 0 && (
            <Button size="md" className="points__new" onPress={onNewRewardsClick}>
              {t("pointsRewards.rewardReveal.newRewards")} <span className="figure">{unrevealedCount}</span>
            </Button>
          )}
        </div>
      </div>
      <div className="points__list" aria-busy={isFetching}>
        <PointsList
          of={{ ...history, data: data?.content }}
          pointsType={pointsType}
          reveals={reveals}
          onClaimReward={onClaimReward}
          sort={sort}
          onSort={(next) => {
            setSort(next);
            // A new order moves rows between pages, so the old page number would point at
            // unrelated entries.
            setPage(0);
          }}
        />
        {data && isFetching && <Spinner label={t("common.loading")} />}
      </div>
    </section>
  );
}
