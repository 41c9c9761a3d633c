/*
 * Shows the top of the live leaderboard as a table, or as cards on a mobile screen. The stream's
 * entries are cut to the first twenty and turned into rows, and both layouts draw those same rows
 * through the shared Tier and Member parts. An error is announced by a toast and does not by
 * itself hide rows that are already there.
 */
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { formatOrdinal } from "../../core/format/ordinal";
import { useLeaderboardStream } from "../../core/live/leaderboardStream";
import { traderPath } from "../../core/routes";
import { showToast } from "../../core/stores/toastStore";
import { useIsMobile } from "../../core/useIsMobile";
import { Avatar } from "../../ui/Avatar/Avatar";
import { CountryFlag } from "../../ui/CountryFlag/CountryFlag";
import { Table, TableCell, TableHeading, TableRow } from "../../ui/Table/Table";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { type LeaderboardRow, toLeaderboardRows } from "./leaderboardRows";
import "./LeadersBoardWidget.css";

/**
 * The upper limit of rows; a shorter ranking is shown whole.
 */
const SHOWN = 20;

/** The first members of the ranking, as they move. */
export function LeadersBoardWidget() {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const { data, error, isLoading } = useLeaderboardStream();
  // The cut must start at the first entry, because toLeaderboardRows numbers by position: of 50
  // entries, the first 20 become ranks 1 to 20.
  const rows = toLeaderboardRows(data.slice(0, SHOWN));

  // The toast changes a store, so it waits for an effect and is not raised during rendering.
  // Rendering again with the same error and the same t does not repeat it.
  useEffect(() => {
    if (!error) return;
    showToast({ header: t("common.error"), message: t("leadersBoard.errorLoadingData"), kind: "failed" });
  }, [error, t]);

  if (isLoading) {
    return (
      <div className="welcome-leaders welcome-leaders--waiting skeleton" role="status">
        {t("common.loading")}
      </div>
    );
  }
  // Reached with or without an error. The text is the same in both cases, and the class tells them
  // apart.
  if (rows.length === 0) {
    return <p className={`notice ${error ? "notice--error" : ""}`}>{t("leadersBoard.noData")}</p>;
  }
  // The box takes keyboard focus so that its overflow can be scrolled without a mouse.
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: scrolls by itself, also with the keyboard
    <div className="welcome-leaders" tabIndex={0}>
      {isMobile ? <Cards rows={rows} /> : <Rows rows={rows} />}
    </div>
  );
}

/**
 * The column count, the headings and the cells of a row must stay in step: a new column needs a
 * change in all three places. The rank is unique among the rows, so it serves as the key, and it
 * also picks the medal class, such as medal--1.
 */
function Rows({ rows }: { rows: LeaderboardRow[] }) {
  const { t } = useTranslation();
  return (
    <Table
      columns={6}
      headings={
        <>
          <TableHeading>{t("leadersBoard.rank")}</TableHeading>
          <TableHeading>{t("profile.tier")}</TableHeading>
          <TableHeading>{t("accountSettings.country")}</TableHeading>
          <TableHeading>{t("leadersBoard.name")}</TableHeading>
          <TableHeading className="table__number">{t("leadersBoard.totalWins")}</TableHeading>
          <TableHeading className="table__number">{t("leadersBoard.points")}</TableHeading>
        </>
      }
    >
      {rows.map((row) => (
        <TableRow key={row.rank} className="welcome-leaders__row">
          <TableCell>
            <span className={`medal medal--${row.rank}`}>{formatOrdinal(row.rank)}</span>
          </TableCell>
          <TableCell>
            <Tier level={row.level} />
          </TableCell>
          <TableCell>
            <CountryFlag countryName={row.country} />
          </TableCell>
          <TableCell>
            <Member row={row} />
          </TableCell>
          <TableCell className="table__number figure">{row.totalWins}</TableCell>
          <TableCell className="table__number figure">{row.score}</TableCell>
        </TableRow>
      ))}
    </Table>
  );
}

/**
 * The same values as in Rows, but without a heading row, so points and wins carry their labels
 * inside each card. The medal shows the plain number here, not the ordinal.
 */
function Cards({ rows }: { rows: LeaderboardRow[] }) {
  const { t } = useTranslation();
  return (
    <ol>
      {rows.map((row) => (
        <li key={row.rank} className="welcome-leaders__row welcome-leaders__card">
          <span className={`medal medal--${row.rank}`}>{row.rank}</span>
          <Member row={row} />
          <Tier level={row.level} />
          <CountryFlag countryName={row.country} />
          <div className="welcome-leaders__values">
            <span>
              {t("leadersBoard.points")} <span className="figure">{row.score}</span>
            </span>
            <span>
              {t("leadersBoard.totalWins")} <span className="figure">{row.totalWins}</span>
            </span>
          </div>
        </li>
      ))}
    </ol>
  );
}

/**
 * Puts the icon and the translated name of one level side by side, for both layouts.
 */
function Tier({ level }: { level: number }) {
  const { t } = useTranslation();
  return (
    <span className="welcome-leaders__tier">
      <TierIcon tier={level} />
      {tierName(level, t)}
    </span>
  );
}

/** The link covers the row; a member without a trading account has none. */
function Member({ row: { name, avatarUrl, accountId } }: { row: LeaderboardRow }) {
  // The name stands beside the picture, so the picture's alternative text is empty and the name is
  // not read twice. The bdi element keeps a name in another writing direction from reordering the
  // text around it.
  return (
    <span className="welcome-leaders__member">
      <Avatar url={avatarUrl} name={name} alt="" />
      {accountId ? (
        <Link className="row-link" to={traderPath(accountId)}>
          <bdi>{name}</bdi>
        </Link>
      ) : (
        <bdi>{name}</bdi>
      )}
    </span>
  );
}
