import type { SupportTicketFilters } from "../../../core/api/support/types";
import type { FilterValues } from "../../../ui/FilterSidebar/filterConfig";

const FILTERS = [
  "categories",
  "statuses",
  "createdAtFrom",
  "createdAtTo",
  "lastUpdateFrom",
  "lastUpdateTo",
] as const;

/** What the list is asked for: only what has a value, and always the order. */
export function ticketRequest(
  search: string,
  filters: FilterValues,
  isDescending: boolean,
): SupportTicketFilters {
  const chosen = FILTERS.map((key) => [key, filters[key]] as const).filter(([, value]) =>
    Array.isArray(value) ? value.length > 0 : value,
  );
  return {
    ...(search.trim() && { category: search.trim() }),
    ...Object.fromEntries(chosen),
    sortOrder: isDescending ? "desc" : "asc",
  };
}
