/*
 * Offers the wallet history filters in a panel: starting date, transaction type, payment method,
 * status and amount range. `FilterPanel` hands its children a draft and a `change` function; each
 * control reads the draft and reports only the fields it owns. The owner's filters are touched in
 * one place, `onApply`, which passes the result up and closes the panel.
 */
import { useTranslation } from "react-i18next";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import { FilterPanel } from "../../ui/FilterSidebar/FilterPanel";
import { ChoiceFilter, RangeFilter } from "../../ui/FilterSidebar/FilterSection";
import { StartingDateFilter } from "../../ui/FilterSidebar/StartingDateFilter";
import {
  DEFAULT_WALLET_FILTERS,
  WALLET_AMOUNTS,
  WALLET_PAYMENT_METHODS,
  WALLET_STATUSES,
  WALLET_TRANSACTION_TYPES,
} from "./walletFilters";

interface WalletFilterSidebarProps {
  /**
   * Comes from the owner, which also decides whether the panel is mounted; nothing here keeps a
   * copy.
   */
  isOpen: boolean;
  /** The applied filters. */
  filters: WalletHistoryFilters;
  /**
   * Called when the panel itself asks to close, and also after the filters are applied.
   */
  onClose: () => void;
  /**
   * Receives the complete set of filters, not a patch: `WalletHistory` puts it in place of its
   * whole state.
   */
  onFiltersChange: (filters: WalletHistoryFilters) => void;
}

/**
 * `WalletHistory` loads this module on demand through a dynamic import. Importing it statically
 * there would undo the split into a chunk of its own.
 */
export default function WalletFilterSidebar({
  isOpen,
  filters,
  onClose,
  onFiltersChange,
}: WalletFilterSidebarProps) {
  const { t } = useTranslation();
  // Turns raw values into options whose label is the text under `wallet.`, so `DEPOSIT` would read
  // the key `wallet.DEPOSIT`. The cast to that one key merely satisfies the typed `t`; the
  // compiler does not notice a value that has no text, so add the text along with the value.
  const optionsOf = <Value extends string>(values: readonly Value[]) =>
    values.map((value) => ({ value, label: t(`wallet.${value}` as "wallet.DEPOSIT") }));
  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      filters={filters}
      defaults={DEFAULT_WALLET_FILTERS}
      onApply={(next) => {
        onFiltersChange(next);
        onClose();
      }}
    >
      {(draft, change) => (
        <>
          <StartingDateFilter filters={draft} defaults={DEFAULT_WALLET_FILTERS} onChange={change} />
          <ChoiceFilter
            title={t("wallet.transactionType")}
            options={optionsOf(WALLET_TRANSACTION_TYPES)}
            chosen={draft.transactionType}
            onChange={(transactionType) => change({ transactionType })}
          />
          <ChoiceFilter
            title={t("wallet.paymentMethod")}
            options={optionsOf(WALLET_PAYMENT_METHODS)}
            chosen={draft.paymentMethod}
            onChange={(paymentMethod) => change({ paymentMethod })}
          />
          <ChoiceFilter
            title={t("wallet.transactionStatus")}
            options={optionsOf(WALLET_STATUSES)}
            chosen={draft.status}
            onChange={(status) => change({ status })}
          />
          <RangeFilter
            title={t("wallet.amountRange")}
            range={WALLET_AMOUNTS}
            from={draft.amountFrom}
            to={draft.amountTo}
            onChange={(amountFrom, amountTo) => change({ amountFrom, amountTo })}
          />
        </>
      )}
    </FilterPanel>
  );
}
