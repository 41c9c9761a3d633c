/*
 * Holds the search text, the filters and the sort order, and turns them into one request on each
 * render. The query runs on that request, and its whole result goes to the list, which can show
 * loading and failure from it as well. A change in any of the controls thus travels through the
 * state here into a new request.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useSupportTickets } from "../../../core/api/support/supportQueries";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import type { FilterValues } from "../../../ui/FilterSidebar/filterConfig";
import { ListFilters } from "../../../ui/FilterSidebar/ListFilters";
import { SearchInput } from "../../../ui/SearchInput/SearchInput";
import { RequestList } from "./RequestList";
import { getSupportFilterConfig } from "./supportFilterConfig";
import { ticketRequest } from "./ticketRequest";
import "./SupportRequestHistory.css";

export function SupportRequestHistory() {
  const { t } = useTranslation();
  const [search, setSearch] = useState("");
  const [filters, setFilters] = useState<FilterValues>({});
  // The history starts with the newest request on top.
  const [isDescending, setDescending] = useState(true);
  const openSupportModal = useSupportModalStore((state) => state.openSupportModal);
  // The direction goes into the request and to the list alike, so the list can reorder the rows it
  // has before the new answer arrives.
  const request = ticketRequest(search, filters, isDescending);
  const tickets = useSupportTickets(request);

  return (
    <>
      <div className="requests__header">
        <h2>{t("customerSupport.requestHistory")}</h2>
        <ActionButton onPress={openSupportModal}>{t("customerSupport.submitNewRequest")}</ActionButton>
      </div>
      <div className="requests__search">
        <SearchInput value={search} onChange={setSearch} placeholder={t("common.search")} />
        <ListFilters filters={filters} onFiltersChange={setFilters} config={getSupportFilterConfig(t)} />
      </div>
      <RequestList of={tickets} isDescending={isDescending} onSort={() => setDescending(!isDescending)} />
    </>
  );
}
