/*
 * Lists the fixed facts of a finished battle as label and value pairs, built as an array first so
 * that one piece of markup serves them all. The translated label is also the React key, so two
 * facts must not share one.
 */
import { useTranslation } from "react-i18next";
import type { Battle } from "../../../core/api/battles/types";
import type { Moment } from "../../../core/format/date";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { formatBattleType, formatMarkets } from "../../battleLabels";
import { codeOf } from "../../codeOf";
import "../BattleDetailPage.css";

export function PastBattleInfo({ battle }: { battle: Battle }) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // An empty result from the formatter becomes a dash, so the row keeps its place even without a
  // usable date.
  const date = (moment: Moment) => formatDate(moment, "MMM d • hh:mm a") || "-";
  const facts = [
    [t("battleDetail.battleId"), codeOf(battle)],
    [t("battleDetail.battleName"), battle.name],
    [t("battleDetail.startsDate"), date(battle.start_date)],
    [t("battleDetail.endingDate"), date(battle.end_date)],
    [t("battleDetail.type"), battle.type ? formatBattleType(battle.type, t) : "-"],
    [t("battleDetail.marketsLabel"), formatMarkets(battle.market_type, t)],
  ];
  return (
    <dl className="battle-facts">
      {facts.map(([label, value]) => (
        <div key={label}>
          <dt>{label}:</dt>
          <dd>
            <bdi>{value}</bdi>
          </dd>
        </div>
      ))}
    </dl>
  );
}
