import { recordOf, required } from "../answer";
import type { FaqItem, SupportTicket, TicketMessage } from "./types";

export const faqItem = recordOf<FaqItem>({ type: "", question: required, answer: "" });

export const supportTicket = recordOf<SupportTicket>({
  id: required,
  ticketId: required,
  requestCategory: "",
  createdAt: "",
  lastUpdate: "",
  status: "",
});

export const ticketMessage = recordOf<TicketMessage>({
  id: required,
  userId: required,
  text: "",
  createdAt: "",
});
