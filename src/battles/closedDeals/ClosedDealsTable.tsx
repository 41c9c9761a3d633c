import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useParticipantOrders } from "../../core/api/battles/battleQueries";
import type { BattleOrder } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { Answer } from "../../ui/Answer/Answer";
import { Picture } from "../../ui/Picture/Picture";
import { Spinner } from "../../ui/Spinner/Spinner";
import { Table, TableCell, TableHeading, TableRow } from "../../ui/Table/Table";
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
    <Table
      className="deals"
      aria-label={t("battleDetail.closedDeals")}
      columns={COLUMNS.length}
      headings={COLUMNS.map((column, index) => (
        <TableHeading key={column} className={index > 1 ? "table__number" : undefined}>
          {t(column)}
        </TableHeading>
      ))}
    >
      {deals.map((deal) => (
        <Deal key={deal.id} {...deal} />
      ))}
    </Table>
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
    <TableRow style={{ "--distance": Math.abs(realized_pnl) } as CSSProperties}>
      <TableCell>
        <span className="deals__symbol">
          <Picture src={icon} alt={symbol} />
          {instrument_settings?.display_name || symbol}
        </span>
      </TableCell>
      <TableCell>{t(direction === "buy" ? "battleDetail.deal.buy" : "battleDetail.deal.sell")}</TableCell>
      <TableCell className="table__number">
        <span className="figure">{AMOUNT.format(amount)}</span>
      </TableCell>
      <TableCell className="table__number">
        <span className="figure">{price(entry_price)}</span>
      </TableCell>
      <TableCell className="table__number">
        <span className="figure">{price(exit_price)}</span>
      </TableCell>
      <TableCell className="table__number">
        <SignedFigure value={realized_pnl} />
      </TableCell>
    </TableRow>
  );
}
