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
  list: { data?: BattlePage; loading: boolean; error: Error | null };
  /** Running battles show their result and their end in place of their fee and their start. */
  isActive?: boolean;
  /** Counted from 0. */
  currentPage: number;
  onPageChange: (page: number) => void;
}

export function BattleTableView({
  list,
  isActive = false,
  currentPage,
  onPageChange,
  ...handlers
}: BattleTableViewProps) {
  const { t } = useTranslation();
  const battles = list.data?.content ?? [];
  if (list.loading) return <p className="notice">{t("battles.loading")}</p>;
  if (list.error && !list.data) return <LoadFailure message={t("battles.error")} onRetry={refreshBattles} />;
  if (battles.length === 0)
    return <NoSearchResults message={isActive ? t("searchAndFilters.noActiveBattles") : undefined} />;

  return (
    <div className="battle-table">
      <table className="table">
        <thead>
          <tr>
            <td />
            <th>{t("tableHeaders.name")}</th>
            <th>{t("tableHeaders.type")}</th>
            <th>{t("tableHeaders.startingDateAndTime")}</th>
            <th>{t("tableHeaders.duration")}</th>
            <th>{t("tableHeaders.traders")}</th>
            <th>{t("tableHeaders.rewardsAndTotalPrize")}</th>
            <th className="table__number">{t(isActive ? "tableHeaders.pnl" : "tableHeaders.entryFee")}</th>
            <th>{t(isActive ? "tableHeaders.endsIn" : "tableHeaders.startsIn")}</th>
            <th>{t("tableHeaders.battle")}</th>
          </tr>
        </thead>
        <tbody>
          {battles.map((battle) => (
            <BattleRow key={battle.id} battle={battle} isActive={isActive} {...handlers} />
          ))}
        </tbody>
      </table>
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
  const openRules = useBattleModalStore((modals) => modals.openBattleRulesModal);
  const card = toBattleCard(battle);
  const name = battleDisplayName(card.title, t);
  const target = isActive ? card.endDate : card.startDate;
  const isMine = card.joinStatus === "JOINED" || card.joinStatus === "CREATOR";
  const [count, unit] = card.duration?.split(" ") ?? [];
  const duration = count && unit && `${count} ${durationUnit(unit, t)}`;
  const firstPrize = buildPrizeRows(battle, isActive).find(({ place }) => place === 1)?.reward ?? 0;

  return (
    <tr className="battle-table__row">
      <td>
        <BattleCover src={card.backgroundImage} fallback={CREATE_BATTLE_IMAGE} alt="" />
      </td>
      <td>
        <button type="button" className="row-link" onClick={() => onOpen(battle)}>
          <bdi>{name}</bdi>
        </button>
      </td>
      <td>{card.type}</td>
      <td>{formatDate(card.startDate, "MMM dd, yyyy • h:mm a")}</td>
      <td>{duration}</td>
      <td>
        <button
          type="button"
          className="battle-table__traders"
          aria-label={`${t("upcomingBattle.traders")}: ${card.tradersCount}`}
          onClick={() => onShowTraders(battle)}
        >
          <Users className="icon" />
          {card.tradersCount}
        </button>
      </td>
      <td>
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
      </td>
      <td className="table__number figure">
        {isActive ? (
          isMine ? (
            <NetPnl battleId={card.id} stored={card.profitLoss} showCurrency />
          ) : (
            "-"
          )
        ) : (
          formatCurrency({ value: card.entryFee })
        )}
      </td>
      <td>
        {card.title === PRACTICE_BATTLE_NAME || !target ? (
          "—"
        ) : (
          <SmallTimer startDate={target} battleId={card.id} />
        )}
      </td>
      <td>
        <div className="battle-table__actions">
          <JoinButton battle={battle} onJoin={onJoin} />
          <Button size="md" variant="quiet" onPress={() => openRules(card.id)}>
            {t("battleRules.button")}
          </Button>
        </div>
      </td>
    </tr>
  );
}
