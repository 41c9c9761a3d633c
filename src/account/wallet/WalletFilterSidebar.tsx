import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import { DateRangePicker } from "../../ui/DateRangePicker/DateRangePicker";
import { ChoicePills } from "../../ui/FilterSidebar/ChoicePills";
import { FilterPanel, FilterSection } from "../../ui/FilterSidebar/FilterPanel";
import { RangeField } from "../../ui/RangeField/RangeField";
import {
  DEFAULT_WALLET_FILTERS,
  WALLET_AMOUNTS,
  WALLET_PAYMENT_METHODS,
  WALLET_STATUSES,
  WALLET_TRANSACTION_TYPES,
} from "./walletFilters";

interface WalletFilterSidebarProps {
  isOpen: boolean;
  /** The applied filters. */
  filters: WalletHistoryFilters;
  onClose: () => void;
  onFiltersChange: (filters: WalletHistoryFilters) => void;
}

/** Edits a copy of the filters, which outlives closing until other filters are applied. */
export default function WalletFilterSidebar({
  isOpen,
  filters,
  onClose,
  onFiltersChange,
}: WalletFilterSidebarProps) {
  const { t } = useTranslation();
  const [applied, setApplied] = useState(filters);
  const [draft, setDraft] = useState(filters);
  if (filters !== applied) {
    setApplied(filters);
    setDraft(filters);
  }
  const change = (changes: Partial<WalletHistoryFilters>) => setDraft({ ...draft, ...changes });
  const optionsOf = <Value extends string>(values: readonly Value[]) =>
    values.map((value) => ({ value, label: t(`wallet.${value}` as "wallet.DEPOSIT") }));

  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      onClear={() => setDraft(DEFAULT_WALLET_FILTERS)}
      onApply={() => {
        onFiltersChange({ ...draft });
        onClose();
      }}
    >
      <FilterSection title={t("battlesHistory.startingDate")}>
        <DateRangePicker
          label={t("battlesHistory.startingDate")}
          startDate={draft.startDateFrom}
          endDate={draft.startDateTo}
          onDateRangeChange={(startDateFrom, startDateTo) => {
            if (startDateFrom) change({ startDateFrom, startDateTo, period: undefined });
          }}
        />
      </FilterSection>
      <FilterSection title={t("wallet.transactionType")}>
        <ChoicePills
          options={optionsOf(WALLET_TRANSACTION_TYPES)}
          chosen={draft.transactionType}
          onChange={(transactionType) => change({ transactionType })}
        />
      </FilterSection>
      <FilterSection title={t("wallet.paymentMethod")}>
        <ChoicePills
          options={optionsOf(WALLET_PAYMENT_METHODS)}
          chosen={draft.paymentMethod}
          onChange={(paymentMethod) => change({ paymentMethod })}
        />
      </FilterSection>
      <FilterSection title={t("wallet.transactionStatus")}>
        <ChoicePills
          options={optionsOf(WALLET_STATUSES)}
          chosen={draft.status}
          onChange={(status) => change({ status })}
        />
      </FilterSection>
      <FilterSection title={t("wallet.amountRange")}>
        <RangeField
          label={t("wallet.amountRange")}
          range={WALLET_AMOUNTS}
          from={draft.amountFrom}
          to={draft.amountTo}
          onChange={(amountFrom, amountTo) => change({ amountFrom, amountTo })}
        />
      </FilterSection>
    </FilterPanel>
  );
}
