/*
 * Renders wallet transactions as a list of cards, each with labelled facts and the balance step
 * beneath them. `balanceSteps` takes the whole list and gives back a lookup, from which every card
 * receives its own step. While loading, placeholder cards follow whatever transactions are already
 * there.
 */
import { useTranslation } from "react-i18next";
import type { WalletTransaction } from "../../core/api/wallet/types";
import { formatDate } from "../../core/format/date";
import { formatCurrency } from "../../core/format/money";
import { BalanceStep } from "./BalanceStep";
import { balanceSteps, type Step } from "./balanceSteps";
import type { WalletListProps } from "./WalletTable";
import { statusText, typeText } from "./walletTexts";
import "./WalletCards.css";

/**
 * Four placeholders; the numbers serve only as their keys.
 */
const WAITING_CARDS = [1, 2, 3, 4];

/** The transactions on a phone. */
export function WalletCards({ transactions = [], isLoading }: WalletListProps) {
  const { t } = useTranslation();
  // Built from the same list that is rendered below, with a missing list counting as empty. A card
  // without a step is fine, as `BalanceStep` then draws nothing.
  const stepOf = balanceSteps(transactions);
  return (
    <ul className="wallet-cards" aria-label={t("wallet.financialHistory")} aria-busy={isLoading}>
      {transactions.map((transaction) => (
        <WalletHistoryCard key={transaction.historyId} item={transaction} step={stepOf(transaction)} />
      ))}
      {isLoading &&
        WAITING_CARDS.map((card) => (
          <li key={card} className="skeleton wallet-cards__waiting">
            {t("common.loading")}
          </li>
        ))}
    </ul>
  );
}

/**
 * Looked up by the raw status, not by its translated text, so the language does not affect the
 * colour. Any other status, `Approved` for example, gives undefined and the `dd` gets no class.
 */
const STATUS_FIGURES: Record<string, string> = { Completed: "figure--profit", Failed: "figure--loss" };

/**
 * One transaction as a description list. Only an amount below zero takes the loss colour: -5 is
 * marked, while 0 and 20 stay plain.
 */
function WalletHistoryCard({ item, step }: { item: WalletTransaction; step?: Step }) {
  const { t } = useTranslation();
  return (
    <li className="wallet-card">
      <dl>
        <div>
          <dt>{t("tableHeaders.id")}:</dt>
          <dd>{item.historyId}</dd>
        </div>
        <div>
          <dt>{t("tableHeaders.status")}:</dt>
          <dd className={STATUS_FIGURES[item.status]}>{statusText(item, t)}</dd>
        </div>
        <div>
          <dt>{t("tableHeaders.dateAndTime")}</dt>
          <dd className="figure">{formatDate(item.createdAt, "dd.MM.yyyy HH:mm")}</dd>
        </div>
        <div>
          <dt>{t("tableHeaders.transactionType")}</dt>
          <dd>{typeText(item, t)}</dd>
        </div>
        <div>
          <dt>{t("tableHeaders.amount")}</dt>
          <dd className={`wallet-card__amount figure ${item.amount < 0 ? "figure--loss" : ""}`}>
            {formatCurrency({ value: item.amount })}
          </dd>
        </div>
        <div>
          <dt>{t("tableHeaders.updatedBalance")}</dt>
          <dd className="figure">{formatCurrency({ value: item.updatedBalance })}</dd>
        </div>
        <div>
          <dt>{t("tableHeaders.paymentMethod")}</dt>
          <dd>{item.paymentMethod}</dd>
        </div>
      </dl>
      <BalanceStep step={step} />
    </li>
  );
}
