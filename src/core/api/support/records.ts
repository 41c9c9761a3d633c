/*
 * Reads raw support answers into FAQ items, tickets and ticket messages. Ids go through
 * textOrFigure because their types admit strings and numbers alike, while a question is the one
 * required field.
 */
import { maybeText, recordOf, required, textOrFigure } from "../answer";
import type { FaqItem, SupportTicket, TicketMessage } from "./types";

export const faqItem = recordOf<FaqItem>({ type: "", question: required, answer: "" });

export const supportTicket = recordOf<SupportTicket>({
  id: textOrFigure,
  ticketId: textOrFigure,
  requestCategory: "",
  createdAt: "",
  lastUpdate: "",
  status: "",
  publicReply: maybeText,
});

export const ticketMessage = recordOf<TicketMessage>({
  id: textOrFigure,
  userId: textOrFigure,
  senderName: maybeText,
  senderAvatar: maybeText,
  text: "",
  createdAt: "",
});
