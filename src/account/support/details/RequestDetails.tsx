/*
 * Shows one support request: a card with its data and, below, the discussion. The clicked ticket
 * supplies the id for the query and also feeds the chat until the loaded record takes over. Only
 * the card sits inside Answer, so waiting for the record or failing to get it doesn't hold back
 * the chat.
 */
import { useTranslation } from "react-i18next";
import { useSupportTicket } from "../../../core/api/support/supportQueries";
import type { SupportTicket } from "../../../core/api/support/types";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { Answer } from "../../../ui/Answer/Answer";
import { supportCategoryLabel } from "../supportCategories";
import { ticketStatusLabel } from "../TicketStatus";
import { TICKET_DATE } from "../ticketDate";
import { SupportTicketChat } from "./SupportTicketChat";
import "./SupportRequestDetailModal.css";
import "./RequestDetails.css";

/**
 * Written in lower case, as the status is lowered before the comparison: both Solved and solved
 * count as settled.
 */
const SETTLED = ["solved", "closed"];

/** The discussion is there at once, whatever becomes of the request's own record. */
export function RequestDetails({ clicked }: { clicked: SupportTicket }) {
  const { t } = useTranslation();
  const ticket = useSupportTicket(clicked.id);
  // Falls back to the clicked ticket while there is no loaded record, also after a failed query.
  // Once the record is there its status counts, so a ticket clicked as open but meanwhile closed
  // turns the chat to settled.
  const { ticketId, status } = ticket.data ?? clicked;
  return (
    <>
      <Answer
        of={ticket}
        waiting={<div className="request-detail__waiting skeleton">{t("common.loading")}</div>}
        failure={t("common.error")}
      >
        {(data) => <TicketCard ticket={data} />}
      </Answer>
      <h3 className="request-detail__discussion">{t("customerSupport.discussion")}</h3>
      <SupportTicketChat ticketId={ticketId} isSettled={SETTLED.includes(status.toLowerCase())} />
    </>
  );
}

/**
 * Rendered only from Answer's callback, so it can rely on a loaded ticket and needs no fallback to
 * the clicked one. Both dates share one pattern, and the status uses the same label function as
 * the status badge.
 */
function TicketCard({ ticket }: { ticket: SupportTicket }) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  return (
    <div className="ticket-card">
      <div className="ticket-card__title">
        <h3>{supportCategoryLabel(ticket.requestCategory, t)}</h3>
        <span>{formatDate(ticket.createdAt, TICKET_DATE)}</span>
      </div>
      <dl>
        <div>
          <dt>{t("customerSupport.lastUpdate")}</dt>
          <dd>{formatDate(ticket.lastUpdate, TICKET_DATE)}</dd>
        </div>
        <div>
          <dt>{t("customerSupport.status")}:</dt>
          <dd>{ticketStatusLabel(ticket.status, t)}</dd>
        </div>
        <div className="ticket-card__reply">
          <dt>{t("customerSupport.publicReply")}</dt>
          <dd>{ticket.publicReply}</dd>
        </div>
      </dl>
    </div>
  );
}
