/*
 * Loads the ranking and draws it as a list that scrolls by itself. The answer is turned into rows,
 * of which only as many are drawn as useSteps allows at the moment. Failure, waiting and an empty
 * ranking each have their own view in place of the list. The labels are translated and capitalised
 * once here and handed to each row.
 */
import { useQuery } from "@tanstack/react-query";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { leaderboardQuery } from "../../core/api/community/communityQueries";
import { RTL_LANGUAGES } from "../../i18n/languages";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { useSteps } from "../../ui/useSteps";
import { BackButton } from "../BackButton";
import { LeaderboardRow } from "./LeaderboardRow";
import { toCommunityLeaderboardRows } from "./leaderboardRows";
import "./CommunityLeaderboardPage.css";

/** Everybody whom the back end ranks. */
export function CommunityLeaderboardPage() {
  const { t } = useTranslation();
  return (
    <section className="leaders">
      <h1 className="leaders__title">
        <BackButton>{t("community.leaderboard.title")}</BackButton>
      </h1>
      <Leaders />
    </section>
  );
}

/** Texts without a key are the same in every language. */
function Leaders() {
  const { t, i18n } = useTranslation();
  const { data, isLoading, isError, refetch } = useQuery(leaderboardQuery());
  // While nothing has loaded, data is undefined and this gives an empty list. It has to work that
  // early because the useSteps hook below needs the length and must run before any of the returns.
  const rows = toCommunityLeaderboardRows(data);
  const drawn = useSteps(rows.length);

  if (isError) return <LoadFailure message="Failed to load leaderboard." onRetry={refetch} />;
  if (isLoading) return <LeadersSkeleton />;
  // Comes after the checks for failure and loading, since the rows are empty then too and the
  // notice would show too soon.
  if (rows.length === 0) return <p className="notice">No data available.</p>;

  // The language matters for capitals: in Turkish "i" becomes "İ", not "I".
  const inCapitals = (text: string) => text.toLocaleUpperCase(i18n.language);
  const winsLabel = inCapitals(t("community.leaderboard.winBattlesShort"));
  const pointsLabel = inCapitals(t("community.leaderboard.points"));
  // In the order of the cells in a row. The texts also serve as React keys, so no two may be
  // equal.
  const columns = [
    t("community.leaderboard.rank"),
    t("community.leaderboard.name"),
    "COUNTRY",
    winsLabel,
    pointsLabel,
  ];
  const isRightToLeft = RTL_LANGUAGES.some((language) => language === i18n.language);
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: scrolls by itself, also with the keyboard
    <ol className="leaders__list" tabIndex={0} dir={isRightToLeft ? "rtl" : undefined}>
      <li className="leaders__columns" aria-hidden="true">
        {columns.map((column) => (
          <span key={column}>{column}</span>
        ))}
      </li>
      {rows.slice(0, drawn).map((row) => (
        <LeaderboardRow key={row.rank} row={row} winsLabel={winsLabel} pointsLabel={pointsLabel} />
      ))}
    </ol>
  );
}

/**
 * Eight placeholder rows with shares from 0.9 down to 0.2, passed in the same --share property as
 * in the real rows. The numbers are also the keys and so must differ. Screen readers get only the
 * hidden text, as the rows are aria-hidden.
 */
function LeadersSkeleton() {
  return (
    <div className="leaders__list" role="status">
      <span className="visually-hidden">Loading...</span>
      <div className="leaders__columns" />
      {[9, 8, 7, 6, 5, 4, 3, 2].map((share) => (
        <div
          key={share}
          className="leaders__row leaders__row--waiting"
          style={{ "--share": share / 10 } as CSSProperties}
          aria-hidden="true"
        >
          <span className="skeleton" />
          <span className="skeleton" />
        </div>
      ))}
    </div>
  );
}
