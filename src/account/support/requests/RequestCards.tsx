/*
 * Shows tickets as a list of cards, each of them one button that hands its ticket to the modal
 * store for the detail view. The cards keep the order in which the tickets come in, as nothing is
 * sorted here. While loading, placeholders follow after the cards, so tickets that are already
 * there stay in view.
 */
import { useTranslation } from "react-i18next";
import type { SupportTicket } from "../../../core/api/support/types";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { supportCategoryLabel } from "../supportCategories";
import { TicketStatus } from "../TicketStatus";
import { TICKET_DATE } from "../ticketDate";
import "./RequestCards.css";

interface RequestCardsProps {
  /**
   * Left out while there is no answer yet; the component then works with an empty list.
   */
  tickets?: SupportTicket[];
  isLoading: boolean;
}

/**
 * The length sets how many placeholders appear; the numbers are only their keys.
 */
const WAITING_CARDS = [1, 2, 3];

export function RequestCards({ tickets = [], isLoading }: RequestCardsProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // Takes the whole ticket, not its id, because the detail view renders from what the store holds.
  const open = useSupportModalStore((state) => state.openRequestDetailModal);
  // With no tickets and nothing loading the list is simply empty: a notice for that case is up to
  // the caller.
  return (
    <ul className="requests__cards" aria-label={t("customerSupport.requestHistory")} aria-busy={isLoading}>
      {tickets.map((ticket) => (
        <li key={ticket.id}>
          <button type="button" className="request-card" onClick={() => open(ticket)}>
            <span className="request-card__line">
              <strong>{supportCategoryLabel(ticket.requestCategory, t)}</strong>
              <span>{formatDate(ticket.createdAt, TICKET_DATE)}</span>
            </span>
            <span className="request-card__line">
              <span>
                {t("customerSupport.lastUpdate")}: {formatDate(ticket.lastUpdate, TICKET_DATE)}
              </span>
              <span>
                {t("customerSupport.status")}: <TicketStatus status={ticket.status} />
              </span>
            </span>
            <span className="request-card__reply">
              <span>{t("customerSupport.publicReply")}:</span> <bdi>{ticket.publicReply}</bdi>
            </span>
          </button>
        </li>
      ))}
      {isLoading &&
        WAITING_CARDS.map((card) => (
          <li key={card} className="request-card skeleton">
            {t("common.loading")}
          </li>
        ))}
    </ul>
  );
}
