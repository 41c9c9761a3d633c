/*
 * Holds the applied wallet filters and shows the transactions that match them, with export
 * buttons, a filter panel and period pills. Period, sorting, panel and retry all work by replacing
 * the `filters` state, after which an effect requests the list anew. The exports build their
 * request with the same `requestOf`, so a file covers the same selection as the list. The store's
 * `refetch` value lets other parts of the app trigger the request too.
 */
import { Upload } from "lucide-react";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import type { ExportFileType } from "../../core/api/enums";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import { useExportWalletHistory, useWalletHistory } from "../../core/api/wallet/walletQueries";
import { describeError } from "../../core/describeError";
import { momentsOf } from "../../core/format/dayRange";
import { lazyPart } from "../../core/lazyPart";
import { showToast } from "../../core/stores/toastStore";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../../ui/Button/Button";
import { FilterButton } from "../../ui/FilterSidebar/FilterButton";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { PeriodPills } from "../../ui/Pill/PeriodPills";
import { saveFile } from "./saveFile";
import { WalletList } from "./WalletList";
import { countWalletFilters, DEFAULT_WALLET_FILTERS } from "./walletFilters";
import "./WalletHistory.css";

/**
 * Kept at module level: created inside the component, it would be a new component on every render
 * and lose its state each time.
 */
const WalletFilterSidebar = lazyPart(() => import("./WalletFilterSidebar"));

/** The user's money transactions, to be filtered and taken along as a file. */
export function WalletHistory() {
  const { t } = useTranslation();
  const [filters, setFilters] = useState(DEFAULT_WALLET_FILTERS);
  const [isFilterOpen, setFilterOpen] = useState(false);
  // Its value means nothing here, only its change does: `toggleRefetch` in the store alters it and
  // so makes the effect below run again.
  const refetch = useWalletModalStore((state) => state.refetch);
  const { mutate: ask, data: transactions, isError } = useWalletHistory();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a flip of `refetch` asks again
  useEffect(() => {
    // Runs on mount and whenever `filters` is a new object, even one with equal contents. The
    // retry handed to `WalletList` relies on that: it sets a plain copy of the filters. The error
    // is only logged here; the list learns of it through `isError`.
    ask(requestOf(filters), {
      onError: (error) =>
        console.error("Error occurred while retrieving the wallet history:", describeError(error)),
    });
  }, [ask, filters, refetch]);

  return (
    <section className="wallet-history">
      <div className="wallet-history__bar">
        <div className="wallet-history__tools">
          <ExportButton fileType="excel" filters={filters} />
          <ExportButton fileType="pdf" filters={filters} />
          <FilterButton count={countWalletFilters(filters)} onPress={() => setFilterOpen(true)} />
        </div>
        <h2>{t("wallet.financialHistory")}</h2>
        <div className="wallet-history__periods">
          <PeriodPills chosen={filters.period} onChange={(period) => setFilters({ ...filters, period })} />
        </div>
      </div>

      <WalletList
        of={{ data: transactions, isError, refetch: () => setFilters({ ...filters }) }}
        filters={filters}
        setFilters={setFilters}
      />

      <LazyModal isOpen={isFilterOpen}>
        <WalletFilterSidebar
          isOpen={isFilterOpen}
          filters={filters}
          onClose={() => setFilterOpen(false)}
          onFiltersChange={setFilters}
        />
      </LazyModal>
    </section>
  );
}

/**
 * Adds the fields that `momentsOf` derives from the filters. They are spread last, so they win
 * over filter fields of the same name. The `filters` state itself stays as the user chose it.
 */
function requestOf(filters: WalletHistoryFilters): WalletHistoryFilters {
  return { ...filters, ...momentsOf(filters) };
}

/**
 * What differs between the file types: the name and media type of the saved file, and a long and a
 * short label. `as const` keeps the labels as literal keys for the typed `t`.
 */
const EXPORTS = {
  excel: {
    name: "wallet-history.xlsx",
    mediaType: "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
    label: "common.exportToExcel",
    shortLabel: "common.excel",
  },
  pdf: {
    name: "wallet-history.pdf",
    mediaType: "application/pdf",
    label: "common.exportToPDF",
    shortLabel: "common.pdf",
  },
} as const;

/**
 * A phone gets an icon and the short label; elsewhere `icon` is false and the long label stands
 * alone.
 */
function ExportButton({ fileType, filters }: { fileType: ExportFileType; filters: WalletHistoryFilters }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const { mutateAsync: exportHistory } = useExportWalletHistory();
  const { name, mediaType, label, shortLabel } = EXPORTS[fileType];

  async function save() {
    try {
      // `mutateAsync` rejects when the request fails, whereas `mutate` would not, so the catch
      // covers both the request and the saving of the file.
      saveFile(await exportHistory({ data: requestOf(filters), fileType }), mediaType, name);
    } catch (error) {
      console.error("Error occurred while loading the file:", describeError(error));
      // The header is the long label even on a phone, which tells which of the two exports failed.
      showToast({ kind: "failed", header: t(label), message: t("auth.somethingWentWrong") });
    }
  }

  return (
    <Button variant="transparent" size="md" icon={isMobile && <Upload className="icon" />} onPress={save}>
      {t(isMobile ? shortLabel : label)}
    </Button>
  );
}
