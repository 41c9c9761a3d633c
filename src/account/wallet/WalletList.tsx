/*
 * Describes the wallet history to `RecordList`: what each column shows in the table, what it shows
 * on a card where that differs, and how a card arranges them. The question with its data, error
 * flag and retry is handed on whole, together with what to show for a failure or an empty list.
 * Nothing is sorted here: `onSort` writes the field and order into the filters, and the owner asks
 * for a list in that order. Both layouts take their balance steps from one lookup built over the
 * whole list.
 */
import { useTranslation } from "react-i18next";
import type { WalletHistoryFilters, WalletTransaction } from "../../core/api/wallet/types";
import { formatDate } from "../../core/format/date";
import { formatCurrency } from "../../core/format/money";
import type { Question } from "../../ui/Answer/Answer";
import { NoSearchResults } from "../../ui/NoSearchResults/NoSearchResults";
import { RecordList } from "../../ui/RecordList/RecordList";
import { BalanceStep } from "./BalanceStep";
import { balanceSteps } from "./balanceSteps";
import { statusText, typeText } from "./walletTexts";
import "./WalletList.css";

const PROFIT = "figure--profit";
const LOSS = "figure--loss";

/** The colour of a status by its meaning; the others stay plain. A card leaves it to the plainest two. */
const STATUS_FIGURES: Record<string, string> = {
  Completed: PROFIT,
  Approved: PROFIT,
  Failed: LOSS,
  Canceled: LOSS,
};
/**
 * `Approved` and `Canceled` are thus coloured in the table but plain on a card. A status found in
 * neither map gives undefined, and React then sets no class.
 */
const CARD_STATUS_FIGURES: Record<string, string> = { Completed: PROFIT, Failed: LOSS };

interface WalletListProps {
  /**
   * `data` may be undefined, as it is before the first answer.
   */
  of: Question<WalletTransaction[]>;
  filters: WalletHistoryFilters;
  /**
   * Takes the full set of filters, so a caller has to spread the current ones around its change.
   */
  setFilters: (filters: WalletHistoryFilters) => void;
}

export function WalletList({ of: transactions, filters, setFilters }: WalletListProps) {
  const { t } = useTranslation();
  // Without data the lookup is built over an empty list, so the cells can call `stepOf` without
  // checking first. It has to come from the same list that is shown, since the cells pass that
  // list's items to it.
  const stepOf = balanceSteps(transactions.data ?? []);
  return (
    <RecordList
      of={transactions}
      label={t("wallet.financialHistory")}
      className="wallet-table"
      keyOf={({ historyId }) => historyId}
      sort={{ field: filters.sortField, order: filters.sortOrder }}
      onSort={({ field, order }) => setFilters({ ...filters, sortField: field, sortOrder: order })}
      columns={{
        id: {
          heading: t("tableHeaders.id"),
          cardHeading: `${t("tableHeaders.id")}:`,
          className: "wallet-table__id",
          // The table writes the id with a hash sign, `#42`, and the card without one, `42`. In
          // both the balance step lives inside the id cell, so dropping `id` from the card's facts
          // would drop the step as well.
          cell: (item) => (
            <>
              <span>#{item.historyId}</span>
              <BalanceStep step={stepOf(item)} />
            </>
          ),
          cardCell: (item) => (
            <>
              {item.historyId}
              <BalanceStep step={stepOf(item)} />
            </>
          ),
        },
        date: {
          heading: t("tableHeaders.dateAndTime"),
          sortField: "created_at",
          // Sorting uses the name `created_at` that the filters know, while the cell reads the
          // property `createdAt`; the two are not interchangeable.
          cell: ({ createdAt }) => (
            <span className="figure">{formatDate(createdAt, "MMM dd, yyyy HH:mm")}</span>
          ),
          // Cards use a numeric date: what the table shows as "Nov 01, 2026 18:05" reads
          // "01.11.2026 18:05" here. The heading is kept for screen readers only.
          cardCell: ({ createdAt }) => (
            <span className="figure wallet-card__date">
              <Unseen>{t("tableHeaders.dateAndTime")}</Unseen>
              {formatDate(createdAt, "dd.MM.yyyy HH:mm")}
            </span>
          ),
        },
        type: {
          heading: t("tableHeaders.transactionType"),
          cell: (item) => <strong>{typeText(item, t)}</strong>,
          cardCell: (item) => (
            <>
              <Unseen>{t("tableHeaders.transactionType")}</Unseen>
              {typeText(item, t)}
            </>
          ),
        },
        amount: {
          heading: t("tableHeaders.amount"),
          sortField: "amount",
          isNumber: true,
          // Table and card share `Amount`, so both mark a loss by the same rule.
          cell: ({ amount }) => <Amount amount={amount} />,
          cardCell: ({ amount }) => (
            <>
              <Unseen>{t("tableHeaders.amount")}</Unseen>
              <Amount amount={amount} />
            </>
          ),
        },
        balance: {
          heading: t("tableHeaders.updatedBalance"),
          isNumber: true,
          cell: ({ updatedBalance }) => (
            <span className="figure">{formatCurrency({ value: updatedBalance })}</span>
          ),
        },
        method: { heading: t("tableHeaders.paymentMethod"), cell: ({ paymentMethod }) => paymentMethod },
        status: {
          heading: t("tableHeaders.status"),
          cardHeading: `${t("tableHeaders.status")}:`,
          // The class follows the raw status and the text comes from `statusText`, so a
          // translation does not change the colour.
          cell: (item) => <span className={STATUS_FIGURES[item.status]}>{statusText(item, t)}</span>,
          cardCell: (item) => <span className={CARD_STATUS_FIGURES[item.status]}>{statusText(item, t)}</span>,
        },
      }}
      card={{ lead: ["type", "date"], end: ["amount"], facts: ["id", "status", "balance", "method"] }}
      failure={t("auth.somethingWentWrong")}
      empty={<NoSearchResults message={t("battlesHistory.notFound")} />}
    />
  );
}

/**
 * Only amounts below zero get the loss class: -5 does, 0 and 20 do not. Gains are not coloured.
 */
function Amount({ amount }: { amount: number }) {
  return (
    <span className={`wallet-amount figure ${amount < 0 ? LOSS : ""}`}>
      {formatCurrency({ value: amount })}
    </span>
  );
}

/** The heading of what leads a card: their places tell it to the eye. */
function Unseen({ children }: { children: string }) {
  return <span className="visually-hidden">{children} </span>;
}
