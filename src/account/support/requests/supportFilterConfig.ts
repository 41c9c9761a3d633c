/*
 * Describes the support request filter as data: two checkbox grids and two date ranges, with
 * nothing chosen by default. Option labels are resolved here through `t`, while the section titles
 * are handed on as plain keys.
 */
import type { TFunction } from "i18next";
import type { FilterConfig } from "../../../ui/FilterSidebar/filterConfig";
import { supportCategoryOptions } from "../supportCategories";
import { ticketStatusLabel } from "../TicketStatus";

/**
 * Each entry is both the value the filter carries and the input from which `ticketStatusLabel`
 * makes the text.
 */
const STATUSES = ["Open", "Pending", "On Hold", "Solved", "Closed"];

export function getSupportFilterConfig(t: TFunction): FilterConfig {
  return {
    sections: [
      {
        id: "categories",
        title: "requestCategory",
        type: "checkbox-grid",
        options: supportCategoryOptions(t),
      },
      {
        id: "statuses",
        title: "status",
        type: "checkbox-grid",
        options: STATUSES.map((value) => ({ value, label: ticketStatusLabel(value, t) })),
      },
      { id: "createdAt", title: "dateRange", type: "date-range" },
      { id: "lastUpdate", title: "lastUpdate", type: "date-range" },
    ],
    defaultValues: {},
  };
}
