import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import { DateRangePicker } from "../../ui/DateRangePicker/DateRangePicker";
import { FilterPanel, FilterSection } from "../../ui/FilterSidebar/FilterPanel";
import { toggleChoice } from "../../ui/FilterSidebar/filterConfig";
import { Pill } from "../../ui/Pill/Pill";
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
export function WalletFilterSidebar({ isOpen, filters, onClose, onFiltersChange }: WalletFilterSidebarProps) {
  const { t } = useTranslation();
  const [applied, setApplied] = useState(filters);
  const [draft, setDraft] = useState(filters);
  if (filters !== applied) {
    setApplied(filters);
    setDraft(filters);
  }
  const change = (changes: Partial<WalletHistoryFilters>) => setDraft({ ...draft, ...changes });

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
      <OptionSection
        title={t("wallet.transactionType")}
        options={WALLET_TRANSACTION_TYPES}
        chosen={draft.transactionType}
        onChange={(transactionType) => change({ transactionType })}
      />
      <OptionSection
        title={t("wallet.paymentMethod")}
        options={WALLET_PAYMENT_METHODS}
        chosen={draft.paymentMethod}
        onChange={(paymentMethod) => change({ paymentMethod })}
      />
      <OptionSection
        title={t("wallet.transactionStatus")}
        options={WALLET_STATUSES}
        chosen={draft.status}
        onChange={(status) => change({ status })}
      />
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

interface OptionSectionProps<Option extends string> {
  title: string;
  options: readonly Option[];
  chosen?: Option[];
  onChange: (chosen: Option[] | undefined) => void;
}

function OptionSection<Option extends string>({
  title,
  options,
  chosen = [],
  onChange,
}: OptionSectionProps<Option>) {
  const { t } = useTranslation();
  return (
    <FilterSection title={title}>
      <div className="filter-panel__pills">
        {options.map((option) => (
          <Pill
            key={option}
            isSelected={chosen.includes(option)}
            onChange={() => onChange(toggleChoice(chosen, option))}
          >
            {t(`wallet.${option}` as "wallet.DEPOSIT")}
          </Pill>
        ))}
      </div>
    </FilterSection>
  );
}
