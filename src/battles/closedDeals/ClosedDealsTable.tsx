// biome-ignore-all lint/a11y/noRedundantRoles: laid out as a list on narrow pages, it stays a table for screen readers.
// biome-ignore-all lint/a11y/useSemanticElements: as above.

import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useParticipantOrders } from "../../core/api/battles/battleQueries";
import type { BattleOrder } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { Answer } from "../../ui/Answer/Answer";
import { Picture } from "../../ui/Picture/Picture";
import { Spinner } from "../../ui/Spinner/Spinner";
import { SignedFigure } from "../SignedFigure";
import "./ClosedDealsTable.css";

interface ClosedDealsTableProps {
  battleId: string;
  accountId: number;
}

const COLUMNS = [
  "battleDetail.deal.symbol",
  "battleDetail.deal.direction",
  "battleDetail.deal.amount",
  "battleDetail.deal.entryPrice",
  "battleDetail.deal.exitPrice",
  "battleDetail.deal.pnl",
] as const;

const AMOUNT = new Intl.NumberFormat("en-US", { maximumFractionDigits: 4 });

/** The deals that one participant has closed in a battle. */
export function ClosedDealsTable({ battleId, accountId }: ClosedDealsTableProps) {
  const { t } = useTranslation();
  return (
    <Answer
      of={useParticipantOrders(battleId, accountId, "closed")}
      waiting={<Spinner label={t("common.loading")} />}
      failure={t("battleDetail.noClosedDeals")}
      empty={<p>{t("battleDetail.noClosedDeals")}</p>}
    >
      {(deals) => <Deals deals={deals} />}
    </Answer>
  );
}

function Deals({ deals }: { deals: BattleOrder[] }) {
  const { t } = useTranslation();
  return (
    <table className="table deals" role="table" aria-label={t("battleDetail.closedDeals")}>
      <thead role="rowgroup">
        <tr role="row">
          {COLUMNS.map((column, index) => (
            <th key={column} role="columnheader" className={index > 1 ? "table__number" : undefined}>
              {t(column)}
            </th>
          ))}
        </tr>
      </thead>
      <tbody role="rowgroup">
        {deals.map((deal) => (
          <Deal key={deal.id} {...deal} />
        ))}
      </tbody>
    </table>
  );
}

function Deal({
  symbol,
  instrument_settings,
  direction,
  amount,
  entry_price,
  exit_price,
  realized_pnl,
}: BattleOrder) {
  const { t } = useTranslation();
  const icon = instrument_settings?.image_urls?.[0];
  const price = (value: number) => formatCurrency({ value, digits: 4, showCurrency: false });
  return (
    <tr role="row" style={{ "--distance": Math.abs(realized_pnl) } as CSSProperties}>
      <td role="cell">
        <span className="deals__symbol">
          <Picture src={icon} alt={symbol} />
          {instrument_settings?.display_name || symbol}
        </span>
      </td>
      <td role="cell">{t(direction === "buy" ? "battleDetail.deal.buy" : "battleDetail.deal.sell")}</td>
      <td role="cell" className="table__number">
        <span className="figure">{AMOUNT.format(amount)}</span>
      </td>
      <td role="cell" className="table__number">
        <span className="figure">{price(entry_price)}</span>
      </td>
      <td role="cell" className="table__number">
        <span className="figure">{price(exit_price)}</span>
      </td>
      <td role="cell" className="table__number">
        <SignedFigure value={realized_pnl} />
      </td>
    </tr>
  );
}
