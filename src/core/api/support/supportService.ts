/*
 * Talks to the support endpoints. Reads pass their answer through the record readers, while writes
 * return it as unknown. Ids are escaped before they enter a path, and messagesOf builds the
 * address for both reading and sending messages, so the two cannot drift apart.
 */
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { listOf } from "../answer";
import { jsonPart } from "../formParts";
import { faqItem, supportTicket, ticketMessage } from "./records";
import type { SupportRequestPayload, SupportTicketFilters } from "./types";

type Id = string | number;

/** Questions and answers, support requests and their discussions. */
export class SupportService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  /**
   * Takes the file out of the fields: the rest becomes one JSON part named "form", and the file,
   * if there is one, a separate part named "files".
   */
  submitSupportRequest({ attachment, ...request }: SupportRequestPayload) {
    const form = new FormData();
    form.append("form", jsonPart({ ...request, fileUrl: null }));
    if (attachment) form.append("files", attachment);
    return this.http.post<unknown>("support", form);
  }

  getFaq(question?: string, language?: string) {
    // Empty texts become undefined, which leaves them out of the link: ("", "pt") gives
    // support/faq?language=pt.
    const query = { question: question || undefined, language: language || undefined };
    return this.http.get(createQueryLink("support/faq", query), { staysOnPage: true }).then(listOf(faqItem));
  }

  /**
   * A read in spite of the POST: the filters travel as the body, {} when none are given.
   */
  getTickets(filters: SupportTicketFilters = {}) {
    return this.http.post("support/tickets", filters).then(listOf(supportTicket));
  }

  getTicketDetails(id: Id) {
    return this.http
      .get(`support/ticket/${encodeURIComponent(id)}`, { staysOnPage: true })
      .then(supportTicket);
  }

  getSupportMessages(ticketId: Id) {
    return this.http.get(messagesOf(ticketId), { staysOnPage: true }).then(listOf(ticketMessage));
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
