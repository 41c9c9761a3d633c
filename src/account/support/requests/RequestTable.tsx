/*
 * Shows tickets as a table with one sortable column, the creation date. A click on its header only
 * calls onSort; the new order takes effect when the parent passes a changed isDescending back. The
 * button in a row puts the ticket into the modal store, and the id read from the same store marks
 * that row as selected.
 */
import { useTranslation } from "react-i18next";
import type { SupportTicket } from "../../../core/api/support/types";
import { parseMoment } from "../../../core/format/date";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { SortableHeader } from "../../../ui/SortableHeader/SortableHeader";
import { supportCategoryLabel } from "../supportCategories";
import { TicketStatus } from "../TicketStatus";
import { TICKET_DATE } from "../ticketDate";
import "./RequestTable.css";

interface RequestTableProps {
  tickets?: SupportTicket[];
  isLoading: boolean;
  isDescending: boolean;
  onSort: () => void;
}

/**
 * The length sets the number of placeholder rows; the values are only their keys.
 */
const WAITING_ROWS = [1, 2, 3, 4, 5];

/**
 * Falls back to 0 so the comparison never meets undefined, which would turn the difference into
 * NaN. Such tickets sink to the bottom in descending order.
 */
const createdAt = (ticket: SupportTicket) => parseMoment(ticket.createdAt)?.getTime() ?? 0;

/**
 * The empty default lets the copying and mapping below run before there is an answer.
 */
export function RequestTable({ tickets = [], isLoading, isDescending, onSort }: RequestTableProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  const open = useSupportModalStore((state) => state.openRequestDetailModal);
  // Undefined as long as the store holds no request, and then no row is marked.
  const openId = useSupportModalStore((state) => state.requestDetailModal.request?.id);
  // Multiplied into the comparison: in descending order, times 500 and 200 give -300, so the later
  // one stays in front. The copy made for sorting leaves the caller's array as it was.
  const direction = isDescending ? -1 : 1;
  // At once, while the answer in the new order is on its way.
  const sorted = [...tickets].sort((a, b) => direction * (createdAt(a) - createdAt(b)));

  // Placeholder rows are added below the tickets, not put in their place, so a reload keeps what
  // is already shown. Their single cell spans five columns and has to change with the number of
  // headings.
  return (
    <table
      className="table requests__table"
      aria-label={t("customerSupport.requestHistory")}
      aria-busy={isLoading}
    >
      <thead>
        <tr>
          <SortableHeader
            field="createdAt"
            sort={{ field: "createdAt", order: isDescending ? "desc" : "asc" }}
            onSort={onSort}
          >
            {t("customerSupport.dateAndTime")}
          </SortableHeader>
          <th>{t("customerSupport.requestCategory")}</th>
          <th>{t("customerSupport.status")}</th>
          <th>{t("customerSupport.lastUpdate")}</th>
          <th>{t("customerSupport.publicReply")}</th>
        </tr>
      </thead>
      <tbody>
        {sorted.map((ticket) => (
          <tr key={ticket.id} data-selected={ticket.id === openId || undefined}>
            <td className="requests__date">{formatDate(ticket.createdAt, TICKET_DATE)}</td>
            <td>
              <button type="button" className="row-link" onClick={() => open(ticket)}>
                {supportCategoryLabel(ticket.requestCategory, t) || t("customerSupport.requestDetails")}
              </button>
            </td>
            <td>
              <TicketStatus status={ticket.status} />
            </td>
            <td className="requests__date">{formatDate(ticket.lastUpdate, TICKET_DATE)}</td>
            <td>
              <p className="requests__reply">{ticket.publicReply}</p>
            </td>
          </tr>
        ))}
        {isLoading &&
          WAITING_ROWS.map((row) => (
            <tr key={row}>
              <td colSpan={5}>
                <div className="skeleton">{t("common.loading")}</div>
              </td>
            </tr>
          ))}
      </tbody>
    </table>
  );
}
