/*
 * Renders wallet transactions as a table of seven columns, of which date and amount can be sorted.
 * Rows appear in the order given: a heading only writes the sort into the filters, and their owner
 * has to supply the reordered list. `balanceSteps` reads the whole list and returns a lookup that
 * gives each row its step. While loading, placeholder rows follow whatever rows are already there.
 */
import { useTranslation } from "react-i18next";
import type { WalletHistoryFilters, WalletSortField, WalletTransaction } from "../../core/api/wallet/types";
import { formatDate } from "../../core/format/date";
import { formatCurrency } from "../../core/format/money";
import { SortableHeader } from "../../ui/SortableHeader/SortableHeader";
import type { Sort } from "../../ui/SortableHeader/sort";
import { BalanceStep } from "./BalanceStep";
import { balanceSteps, type Step } from "./balanceSteps";
import { statusText, typeText } from "./walletTexts";
import "./WalletTable.css";

/**
 * Also the props of `WalletCards`. Both treat absent transactions as an empty list, and
 * `isLoading` alone decides whether placeholders show.
 */
export interface WalletListProps {
  transactions?: WalletTransaction[];
  isLoading: boolean;
}

/**
 * `setFilters` takes a complete set of filters, not just the fields that changed.
 */
interface WalletTableHeaderProps {
  filters: WalletHistoryFilters;
  setFilters: (filters: WalletHistoryFilters) => void;
}

/**
 * Eight placeholder rows; the numbers are only their keys.
 */
const WAITING_ROWS = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * `header` gathers every prop not named before it, here `filters` and `setFilters`, and goes to
 * `WalletTableHeader` as it is. A prop added to the type lands there too unless it is picked out
 * here.
 */
export function WalletTable({
  transactions = [],
  isLoading,
  ...header
}: WalletListProps & WalletTableHeaderProps) {
  const { t } = useTranslation();
  // Needs the same list that is mapped to rows below, as each of its items is then looked up.
  const stepOf = balanceSteps(transactions);
  return (
    <div className="wallet-table__frame">
      <table className="table wallet-table" aria-label={t("wallet.financialHistory")} aria-busy={isLoading}>
        <WalletTableHeader {...header} />
        <tbody>
          {transactions.map((transaction) => (
            <WalletTableRow key={transaction.historyId} row={transaction} step={stepOf(transaction)} />
          ))}
          {isLoading &&
            WAITING_ROWS.map((row) => (
              <tr key={row}>
                <td colSpan={7}>
                  <div className="skeleton">{t("common.loading")}</div>
                </td>
              </tr>
            ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * The seven headings have to match the cells of `WalletTableRow` in number and order, and the
 * `colSpan` of the placeholder rows has to match their number.
 */
function WalletTableHeader({ filters, setFilters }: WalletTableHeaderProps) {
  const { t } = useTranslation();
  // Shared by both sortable headings, so they agree on the current sort and differ only in their
  // `field`.
  const sorting = {
    sort: { field: filters.sortField, order: filters.sortOrder },
    // Replaces just the two sort fields: choosing the amount sets `sortField` to "amount" and
    // leaves the period and the other filters as they were.
    onSort: ({ field, order }: Sort<WalletSortField>) =>
      setFilters({ ...filters, sortField: field, sortOrder: order }),
  };
  return (
    <thead>
      <tr>
        <th>{t("tableHeaders.id")}</th>
        <SortableHeader {...sorting} field="created_at">
          {t("tableHeaders.dateAndTime")}
        </SortableHeader>
        <th>{t("tableHeaders.transactionType")}</th>
        <SortableHeader {...sorting} field="amount" className="table__number">
          {t("tableHeaders.amount")}
        </SortableHeader>
        <th className="table__number">{t("tableHeaders.updatedBalance")}</th>
        <th>{t("tableHeaders.paymentMethod")}</th>
        <th>{t("tableHeaders.status")}</th>
      </tr>
    </thead>
  );
}

/** The colour of a status by its meaning; the others stay plain. */
const STATUS_FIGURES: Record<string, string> = {
  Completed: "figure--profit",
  Approved: "figure--profit",
  Failed: "figure--loss",
  Canceled: "figure--loss",
};

/**
 * One transaction as a row. The amount is marked as a loss only below zero, so 0 stays plain. The
 * status cell takes its class from the raw status, and one that `STATUS_FIGURES` does not list
 * gets no class. A missing `step` is allowed and leaves just the id in the first cell.
 */
function WalletTableRow({ row, step }: { row: WalletTransaction; step?: Step }) {
  const { t } = useTranslation();
  return (
    <tr className="wallet-row">
      <td className="wallet-table__id">
        <span>#{row.historyId}</span>
        <BalanceStep step={step} />
      </td>
      <td>
        <span className="figure">{formatDate(row.createdAt, "MMM dd, yyyy HH:mm")}</span>
      </td>
      <td className="wallet-table__type">{typeText(row, t)}</td>
      <td className="table__number">
        <span className={`wallet-table__amount figure ${row.amount < 0 ? "figure--loss" : ""}`}>
          {formatCurrency({ value: row.amount })}
        </span>
      </td>
      <td className="table__number">
        <span className="figure">{formatCurrency({ value: row.updatedBalance })}</span>
      </td>
      <td>{row.paymentMethod}</td>
      <td className={STATUS_FIGURES[row.status]}>{statusText(row, t)}</td>
    </tr>
  );
}
