/*
 * Holds the state of the battle history tab and joins its search, filters, sorting, list and
 * details. Search text, filters and sort are merged by historyRequest into one request, and the
 * query's result goes to HistoryList. Choosing a row stores that battle, which then appears in a
 * panel beside the list or, on a phone, in a sheet. The chosen battle is kept as an object of its
 * own, so it stays open even if a new request no longer returns it.
 */
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useBattlesHistory } from "../../core/api/battles/battleQueries";
import type { BattleHistoryFilter, BattleHistoryItem } from "../../core/api/battles/types";
import { lazyPart } from "../../core/lazyPart";
import { useDebouncedValue } from "../../core/useDebouncedValue";
import { useIsMobile } from "../../core/useIsMobile";
import { FilterButton } from "../../ui/FilterSidebar/FilterButton";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { PeriodPills } from "../../ui/Pill/PeriodPills";
import { SearchInput } from "../../ui/SearchInput/SearchInput";
import { HistoryDetailsPanel } from "./HistoryDetailsPanel";
import { HistoryDetailsSheet } from "./HistoryDetailsSheet";
import { HistoryList } from "./HistoryList";
import { DEFAULT_HISTORY_FILTERS } from "./historyOptions";
import { type HistorySort, historyRequest } from "./historyRequest";
import "./HistoryTab.css";

/**
 * Loaded on demand: the sidebar's code is a separate import that the first page load doesn't need.
 */
const HistoryFilterSidebar = lazyPart(() => import("./HistoryFilterSidebar"));

const SEARCH_DELAY_MS = 500;

/** The battles an account took part in, to be compared. */
export function HistoryTab({ accountId }: { accountId?: number }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const [search, setSearch] = useState("");
  // Trimming comes before the delay, so typing a space at the end leaves the value the same and
  // asks for nothing new.
  const battleName = useDebouncedValue(search.trim(), SEARCH_DELAY_MS);
  const [filters, setFilters] = useState<BattleHistoryFilter>(DEFAULT_HISTORY_FILTERS);
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [sort, setSort] = useState<HistorySort>({ field: "sortDate", order: "desc" });
  const [selected, setSelected] = useState<BattleHistoryItem>();
  // Kept apart from selected so that closing the sheet only turns this off. The battle stays set
  // and the sheet stays mounted with its content, instead of vanishing at once.
  const [isSheetOpen, setSheetOpen] = useState(false);
  const request = historyRequest(filters, battleName, sort);
  const battles = useBattlesHistory(request, accountId);

  const list = useRef<HTMLDivElement>(null);

  function closePanel() {
    // Back to the row that opened it; whoever uses a mouse stays where the page is scrolled to.
    const preventScroll = !document.activeElement?.matches(":focus-visible");
    // The row is found by the pressed state of its button, which it has only while its battle is
    // selected. Keyboard users have :focus-visible on the active element, so for them the page may
    // scroll to the row.
    list.current?.querySelector<HTMLElement>("[aria-pressed=true]")?.focus({ preventScroll });
    setSelected(undefined);
  }

  // Both are set whatever the screen width; if the window becomes narrow while the panel is open,
  // the sheet takes its place already open.
  function select(battle: BattleHistoryItem) {
    setSelected(battle);
    setSheetOpen(true);
  }

  return (
    <section className="history">
      <div className="history__bar">
        <h2>{t("menu.battles")}</h2>
        <div className="history__periods">
          <PeriodPills chosen={filters.period} onChange={(period) => setFilters({ ...filters, period })} />
        </div>
        <SearchInput
          className="history__search"
          value={search}
          onChange={setSearch}
          placeholder={t("battlesHistory.searchBattles")}
        />
        <FilterButton onPress={() => setFilterOpen(true)} />
      </div>

      <div className="history__split">
        <div ref={list}>
          <HistoryList of={battles} selected={selected} onSelect={select} sort={sort} onSort={setSort} />
        </div>
        {selected && !isMobile && (
          <HistoryDetailsPanel battle={selected} accountId={accountId} onClose={closePanel} />
        )}
      </div>

      {selected && isMobile && (
        <HistoryDetailsSheet
          battle={selected}
          accountId={accountId}
          isOpen={isSheetOpen}
          onClose={() => setSheetOpen(false)}
        />
      )}
      <LazyModal isOpen={isFilterOpen}>
        <HistoryFilterSidebar
          isOpen={isFilterOpen}
          filters={filters}
          onClose={() => setFilterOpen(false)}
          onFiltersChange={setFilters}
        />
      </LazyModal>
    </section>
  );
}
