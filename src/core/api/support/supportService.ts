import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { jsonPart } from "../formParts";
import type {
  FaqItem,
  SupportRequestPayload,
  SupportTicket,
  SupportTicketFilters,
  TicketMessage,
} from "./types";

type Id = string | number;

/** Questions and answers, support requests and their discussions. */
export class SupportService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  submitSupportRequest({ attachment, ...request }: SupportRequestPayload) {
    const form = new FormData();
    form.append("form", jsonPart({ ...request, fileUrl: null }));
    if (attachment) form.append("files", attachment);
    return this.http.post<unknown>("support", form);
  }

  getFaq(question?: string, language?: string) {
    const query = { question: question || undefined, language: language || undefined };
    return this.http.get<FaqItem[]>(createQueryLink("support/faq", query));
  }

  getTickets(filters: SupportTicketFilters = {}) {
    return this.http.post<SupportTicket[]>("support/tickets", filters);
  }

  getTicketDetails(id: Id) {
    return this.http.get<SupportTicket>(`support/ticket/${encodeURIComponent(id)}`);
  }

  getSupportMessages(ticketId: Id) {
    return this.http.get<TicketMessage[]>(messagesOf(ticketId));
  }

  sendSupportMessage({ ticketId, text }: { ticketId: Id; text: string }) {
    return this.http.patch<unknown>(messagesOf(ticketId), { text });
  }

  updateTicketStatus({ ticketId, status }: { ticketId: Id; status: string }) {
    return this.http.patch<unknown>(`support/${encodeURIComponent(ticketId)}/status`, { status });
  }
}

function messagesOf(ticketId: Id): string {
  return `support/${encodeURIComponent(ticketId)}/messages`;
}

export const supportService = new SupportService();
