/*
 * Describes to RecordList how support tickets look: the columns, the card layout, the sort state
 * and the texts for failure and an empty list. The query's result is passed on whole, with only
 * its data replaced by a sorted copy. The direction belongs to the parent, which hears of a click
 * through onSort and hands back the new value. Opening a ticket writes it to the modal store, and
 * its id returns from there as the selected key.
 */
import { useTranslation } from "react-i18next";
import type { SupportTicket } from "../../../core/api/support/types";
import { parseMoment } from "../../../core/format/date";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { useIsMobile } from "../../../core/useIsMobile";
import { useDateFormat } from "../../../i18n/useDateFormat";
import type { Question } from "../../../ui/Answer/Answer";
import { RecordList } from "../../../ui/RecordList/RecordList";
import { supportCategoryLabel } from "../supportCategories";
import { TicketStatus } from "../TicketStatus";
import { TICKET_DATE } from "../ticketDate";
import "./RequestList.css";

interface RequestListProps {
  of: Question<SupportTicket[]>;
  isDescending: boolean;
  onSort: () => void;
}

/** Cards set a colon after the name. */
const named = (heading: string) => ({ heading, cardHeading: `${heading}:` });

/**
 * A ticket without a usable date counts as 0, the start of 1970: it comes last in descending order
 * and first in ascending.
 */
const createdAt = (ticket: SupportTicket) => parseMoment(ticket.createdAt)?.getTime() ?? 0;

export function RequestList({ of: tickets, isDescending, onSort }: RequestListProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  const isMobile = useIsMobile();
  const open = useSupportModalStore((state) => state.openRequestDetailModal);
  // Selects the id alone, so the list renders again when another ticket is opened, not at other
  // changes in the store.
  const openId = useSupportModalStore((state) => state.requestDetailModal.request?.id);
  // Descending flips the sign: for times 100 and 300 the difference of -200 becomes 200, which
  // puts 300 first. The sort makes a copy, because the data belongs to the query's cache and must
  // not be reordered in place.
  const direction = isDescending ? -1 : 1;
  // At once, while the answer in the new order is on its way. Cards have no order of their own.
  const sorted = isMobile
    ? tickets.data
    : tickets.data?.toSorted((a, b) => direction * (createdAt(a) - createdAt(b)));

  return (
    <RecordList
      of={{ ...tickets, data: sorted }}
      label={t("customerSupport.requestHistory")}
      className="request-table"
      keyOf={({ id }) => id}
      selectedKey={openId}
      sort={{ field: "createdAt", order: isDescending ? "desc" : "asc" }}
      onSort={onSort}
      columns={{
        created: {
          heading: t("customerSupport.dateAndTime"),
          sortField: "createdAt",
          cell: (ticket) => formatDate(ticket.createdAt, TICKET_DATE),
        },
        category: {
          heading: t("customerSupport.requestCategory"),
          // The button is the way into the details, so it needs a text even where the category has
          // no label; the fallback also covers an empty one.
          cell: (ticket) => (
            <button type="button" className="row-link" onClick={() => open(ticket)}>
              {supportCategoryLabel(ticket.requestCategory, t) || t("customerSupport.requestDetails")}
            </button>
          ),
        },
        status: {
          ...named(t("customerSupport.status")),
          cell: ({ status }) => <TicketStatus status={status} />,
        },
        updated: {
          ...named(t("customerSupport.lastUpdate")),
          cell: ({ lastUpdate }) => formatDate(lastUpdate, TICKET_DATE),
        },
        reply: {
          ...named(t("customerSupport.publicReply")),
          className: "request-reply",
          // The reply's own text decides its direction, whatever the language of the page.
          cell: ({ publicReply }) => <p dir="auto">{publicReply}</p>,
        },
      }}
      card={{ lead: ["category"], end: ["created"], facts: ["updated", "status", "reply"] }}
      failure={t("common.error")}
      empty={<p className="notice">{t("customerSupport.noRequests")}</p>}
    />
  );
}
