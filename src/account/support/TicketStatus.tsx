/*
 * Gives a ticket status its translated label, either as plain text or inside a styled span. An
 * empty status renders nothing.
 */
import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import "./TicketStatus.css";

/**
 * Keys are in lower case because the status is lowered before the lookup; a status without an
 * entry gets only the base class.
 */
const STYLES: Record<string, string> = { solved: "status--solved", closed: "status--past" };

/** A status that we have no word for reads as it came. */
export function ticketStatusLabel(status: string, t: TFunction): string {
  // The second argument is i18next's default value, returned when the key is missing. The cast
  // names one known key to satisfy the types.
  return t(`customerSupport.ticketStatus.${status}` as "customerSupport.ticketStatus.open", status);
}

export function TicketStatus({ status }: { status: string }) {
  const { t } = useTranslation();
  if (!status) return null;
  return (
    <span className={`status ${STYLES[status.toLowerCase()] ?? ""}`}>{ticketStatusLabel(status, t)}</span>
  );
}
