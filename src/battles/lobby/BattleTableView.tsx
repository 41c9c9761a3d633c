/*
 * Shows one page of battles as a table with a pager, for waiting or for running battles.
 * BattleTableView settles loading, failure and emptiness first and then makes a BattleRow for each
 * battle. A row reads most of its values from the converted card but hands the original battle to
 * the handlers. The flag isActive must reach headings and rows alike, because it changes the
 * meaning of two columns.
 */
import { Users } from "lucide-react";
import { useTranslation } from "react-i18next";
import { CREATE_BATTLE_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName, PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import type { Battle, BattlePage } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { useDateFormat } from "../../i18n/useDateFormat";
import { Button } from "../../ui/Button/Button";
import { InfoTooltip } from "../../ui/InfoTooltip/InfoTooltip";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { NoSearchResults } from "../../ui/NoSearchResults/NoSearchResults";
import { Pager } from "../../ui/Pager/Pager";
import { Table, TableCell, TableHeading, TableRow } from "../../ui/Table/Table";
import { BattleCover } from "../card/BattleCover";
import type { BattleHandlers } from "../card/battleHandlers";
import { JoinButton } from "../card/JoinButton";
import { NetPnl } from "../card/NetPnl";
import { toBattleCard } from "../card/toBattleCard";
import { durationUnit } from "../duration";
import { buildPrizeRows } from "../prizeRows";
import { SmallTimer } from "../SmallTimer";
import "./BattleTableView.css";

interface BattleTableViewProps extends BattleHandlers {
  /**
   * Data may be missing, unlike in the grid: there is no page before the first answer.
   */
  list: { data?: BattlePage; loading: boolean; error: Error | null };
  /** Running battles show their result and their end in place of their fee and their start. */
  isActive?: boolean;
  /** Counted from 0. */
  currentPage: number;
  /**
   * Receives the new page, counted from 0 as well. The page number is kept by the parent, not
   * here.
   */
  onPageChange: (page: number) => void;
}

/**
 * What remains after the named props are the battle handlers, which are passed on to each row.
 */
export function BattleTableView({
  list,
  isActive = false,
  currentPage,
  onPageChange,
  ...handlers
}: BattleTableViewProps) {
  const { t } = useTranslation();
  const battles = list.data?.content ?? [];
  // These three exits depend on their order: an empty list says nothing about the battles while it
  // is loading or has failed.
  if (list.loading) return <p className="notice">{t("battles.loading")}</p>;
  // A failure takes the table's place just when there is no page to show. If a later refresh
  // fails, the rows that have arrived stay.
  if (list.error && !list.data) return <LoadFailure message={t("battles.error")} onRetry={refreshBattles} />;
  // Running battles get a message of their own; otherwise NoSearchResults is left to its default.
  if (battles.length === 0)
    return <NoSearchResults message={isActive ? t("searchAndFilters.noActiveBattles") : undefined} />;

  // The ten headings and the ten cells of BattleRow match by position. A new column has to be
  // added in both places and in `columns`. The first heading is empty, as it stands over the
  // pictures.
  return (
    <div className="battle-table">
      <Table
        columns={10}
        headings={
          <>
            <TableCell />
            <TableHeading>{t("tableHeaders.name")}</TableHeading>
            <TableHeading>{t("tableHeaders.type")}</TableHeading>
            <TableHeading>{t("tableHeaders.startingDateAndTime")}</TableHeading>
            <TableHeading>{t("tableHeaders.duration")}</TableHeading>
            <TableHeading>{t("tableHeaders.traders")}</TableHeading>
            <TableHeading>{t("tableHeaders.rewardsAndTotalPrize")}</TableHeading>
            <TableHeading className="table__number">
              {t(isActive ? "tableHeaders.pnl" : "tableHeaders.entryFee")}
            </TableHeading>
            <TableHeading>{t(isActive ? "tableHeaders.endsIn" : "tableHeaders.startsIn")}</TableHeading>
            <TableHeading>{t("tableHeaders.battle")}</TableHeading>
          </>
        }
      >
        {battles.map((battle) => (
          <BattleRow key={battle.id} battle={battle} isActive={isActive} {...handlers} />
        ))}
      </Table>
      <Pager page={currentPage} totalPages={list.data?.totalPages ?? 1} onChange={onPageChange} />
    </div>
  );
}

interface BattleRowProps extends BattleHandlers {
  battle: Battle;
  isActive: boolean;
}

function BattleRow({ battle, isActive, onJoin, onOpen, onShowTraders }: BattleRowProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // Picks the one function it needs from the store instead of the whole state.
  const openRules = useBattleModalStore((modals) => modals.openBattleRulesModal);
  const card = toBattleCard(battle);
  // The shown name can differ from the stored title. The check for the practice battle further
  // down therefore compares `card.title` and not this name.
  const name = battleDisplayName(card.title, t);
  // The timer counts towards the end of a running battle and towards the start of a waiting one.
  // Without that date its cell shows a dash, as it does for the practice battle.
  const target = isActive ? card.endDate : card.startDate;
  // A running battle's result is shown to those who joined or created it; for others the cell
  // holds a hyphen.
  const isMine = card.joinStatus === "JOINED" || card.joinStatus === "CREATOR";
  // A duration such as "3 days" splits into the count "3" and the unit "days". The empty array
  // stands in for a missing duration and leaves both undefined.
  const [count, unit] = card.duration?.split(" ") ?? [];
  // Both parts are needed, since the unit is translated separately. A text without a space has no
  // unit, and the cell stays empty.
  const duration = count && unit && `${count} ${durationUnit(unit, t)}`;
  // Looks for place 1 by its number and not by its position in the list. Without such a row the
  // prize is shown as 0.
  const firstPrize = buildPrizeRows(battle, isActive).find(({ place }) => place === 1)?.reward ?? 0;

  // The picture has an empty alt text because the name stands right beside it. The traders button
  // carries a label of its own, as an icon and a bare number would not tell a screen reader what
  // is counted.
  return (
    <TableRow className="battle-table__row">
      <TableCell>
        <BattleCover src={card.backgroundImage} fallback={CREATE_BATTLE_IMAGE} alt="" />
      </TableCell>
      <TableCell>
        <button type="button" className="row-link" onClick={() => onOpen(battle)}>
          <bdi>{name}</bdi>
        </button>
      </TableCell>
      <TableCell>{card.type}</TableCell>
      <TableCell>{formatDate(card.startDate, "MMM dd, yyyy • h:mm a")}</TableCell>
      <TableCell>{duration}</TableCell>
      <TableCell>
        <button
          type="button"
          className="battle-table__traders"
          aria-label={`${t("upcomingBattle.traders")}: ${card.tradersCount}`}
          onClick={() => onShowTraders(battle)}
        >
          <Users className="icon" />
          {card.tradersCount}
        </button>
      </TableCell>
      <TableCell>
        <div className="battle-table__prizes">
          <span>
            {t("battles.tableCells.firstPrize", { amount: firstPrize })}
            <br />
            {t("battles.tableCells.total", { amount: `$${card.grandPrize.toLocaleString()}` })}
          </span>
          <InfoTooltip
            tooltipText={t(
              isActive ? "battleDetail.info.grandPrizeInfoActive" : "battleDetail.info.grandPrizeInfo",
            )}
          />
        </div>
      </TableCell>
      <TableCell className="table__number figure">
        {isActive ? (
          isMine ? (
            <NetPnl battleId={card.id} stored={card.profitLoss} showCurrency />
          ) : (
            "-"
          )
        ) : (
          formatCurrency({ value: card.entryFee })
        )}
      </TableCell>
      <TableCell>
        {card.title === PRACTICE_BATTLE_NAME || !target ? (
          "—"
        ) : (
          <SmallTimer startDate={target} battleId={card.id} />
        )}
      </TableCell>
      <TableCell>
        <div className="battle-table__actions">
          <JoinButton battle={battle} onJoin={onJoin} />
          <Button size="md" variant="quiet" onPress={() => openRules(card.id)}>
            {t("battleRules.button")}
          </Button>
        </div>
      </TableCell>
    </TableRow>
  );
}
