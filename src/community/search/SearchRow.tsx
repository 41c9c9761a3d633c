/*
 * Joins the search field to the hub's store, the dropdown of first finds and the member filters.
 * Each change of the text goes to the store at once, while the dropdown searches for a delayed
 * copy of it. Whether the dropdown shows is worked out at each render from a local wish to open,
 * the text's length and the hub's results. Submitting, or asking for the full results, closes the
 * dropdown and hands the text to the hub.
 */
import { SlidersHorizontal } from "lucide-react";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { lazyPart } from "../../core/lazyPart";
import { useDebouncedValue } from "../../core/useDebouncedValue";
import { useEscape } from "../../core/useEscape";
import { useEventOutside } from "../../core/useEventOutside";
import { Button } from "../../ui/Button/Button";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { SearchInput } from "../../ui/SearchInput/SearchInput";
import { type HubStore, openResults, submitSearch, typeSearch, useHub } from "../hub/hubState";
import { SearchDropdown } from "./SearchDropdown";
import "./SearchRow.css";

const MemberFilterPanel = lazyPart(() => import("./MemberFilterPanel"));

const SEARCH_DEBOUNCE_MS = 300;
/**
 * One limit for showing the dropdown, searching and submitting: "ab" does none of these, "abc"
 * does.
 */
const SHORTEST_SEARCH = 3;

/** The hub's search field with what it finds while one types, and the member filters. */
export function SearchRow({ hub }: { hub: HubStore }) {
  const { t } = useTranslation();
  const text = useHub(hub, (state) => state.searchText);
  const hasResults = useHub(hub, (state) => state.results !== null);
  // Lags behind `text`: just after "ab" has become "abc", the dropdown is open but this still
  // holds "ab". The dropdown then gets an empty query and shows its spinner.
  const settledText = useDebouncedValue(text, SEARCH_DEBOUNCE_MS);
  const [isDropdownOpen, setIsDropdownOpen] = useState(false);
  const [areFiltersOpen, setFiltersOpen] = useState(false);
  const row = useRef<HTMLDivElement>(null);
  // The wish to open outlives a text that is too short, so the third character brings the dropdown
  // up without a new focus.
  const isOpen = isDropdownOpen && !hasResults && text.length >= SHORTEST_SEARCH;
  const close = () => setIsDropdownOpen(false);
  // Both events are needed: the Tab key moves the focus without a press, and a press on plain page
  // may focus nothing. `row` spans field and dropdown, so choosing a find counts as inside.
  useEventOutside("pointerdown", row, isOpen, close);
  useEventOutside("focusin", row, isOpen, close);
  useEscape(isOpen, close);

  return (
    <div className="community__search">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: hears of the focus of the field inside */}
      <div ref={row} className="community__finder" onFocus={() => setIsDropdownOpen(true)}>
        <SearchInput
          placeholder={t("community.community.search")}
          value={text}
          onChange={(next) => {
            typeSearch(hub, next);
            // After Escape the focus is still in the field and no new focus event comes; typing on
            // has to open the dropdown itself.
            setIsDropdownOpen(true);
          }}
          onSubmit={() => {
            if (text.length < SHORTEST_SEARCH) return;
            setIsDropdownOpen(false);
            submitSearch(hub, text);
          }}
        />
        {isOpen && (
          <SearchDropdown
            query={settledText.length >= SHORTEST_SEARCH ? settledText : ""}
            onChoose={() => {
              setIsDropdownOpen(false);
              hub.setState({ searchText: "" });
            }}
            onOpenFullResults={() => {
              setIsDropdownOpen(false);
              // Takes the live text, as submitting does, not the delayed copy.
              openResults(hub, text);
            }}
          />
        )}
      </div>
      <Button
        variant="tertiary"
        size="md"
        icon={<SlidersHorizontal className="icon" />}
        onPress={() => setFiltersOpen(true)}
      >
        {t("community.community.filters")}
      </Button>
      <LazyModal isOpen={areFiltersOpen}>
        <MemberFilterPanel isOpen={areFiltersOpen} onClose={() => setFiltersOpen(false)} />
      </LazyModal>
    </div>
  );
}
