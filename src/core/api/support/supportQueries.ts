/*
 * Wraps the support service in React Query hooks that read the FAQ, tickets and discussions, and
 * that send requests and messages. The keys in supportKeys tie them together: reading hooks cache
 * under them, and a successful mutation invalidates the matching prefix so that what is on screen
 * is fetched again.
 */
import { keepPreviousData, skipToken, useMutation, useQuery } from "@tanstack/react-query";
import { describeError } from "../../describeError";
import { invalidate } from "../invalidate";
import { supportService } from "./supportService";
import type { SupportRequestPayload, SupportTicketFilters } from "./types";

type MaybeId = string | number | null | undefined;

/**
 * React Query matches keys by prefix: ["tickets"] covers ["tickets", filters] for every set of
 * filters, but not ["ticket", 12], whose first element differs. A new request therefore refreshes
 * the lists and leaves a cached single ticket alone.
 */
export const supportKeys = {
  faq: (question?: string, language?: string) => ["faq", question, language],
  tickets: ["tickets"],
  ticket: (id: MaybeId) => ["ticket", id],
  messages: ["support-messages"],
};

export function useFaq(question?: string, language?: string) {
  return useQuery({
    queryKey: supportKeys.faq(question, language),
    queryFn: () => supportService.getFaq(question, language),
    staleTime: 300_000,
  });
}

export function useSupportTickets(filters: SupportTicketFilters = {}) {
  return useQuery({
    queryKey: [...supportKeys.tickets, filters],
    queryFn: () => supportService.getTickets(filters),
    // Support may have answered since.
    staleTime: 0,
    placeholderData: keepPreviousData,
  });
}

/**
 * A missing, empty or 0 id counts as none: skipToken then keeps the query from running until a
 * usable id arrives.
 */
export function useSupportTicket(id: MaybeId) {
  return useQuery({
    queryKey: supportKeys.ticket(id),
    queryFn: id ? () => supportService.getTicketDetails(id) : skipToken,
    staleTime: 0,
  });
}

export function useSubmitSupportRequest() {
  return useMutation({
    mutationFn: (request: SupportRequestPayload) => supportService.submitSupportRequest(request),
    onSuccess: () => invalidate(supportKeys.tickets),
  });
}

/** The discussion of a ticket, kept up to date while it is shown. */
export function useSupportMessages(ticketId: MaybeId) {
  return useQuery({
    queryKey: [...supportKeys.messages, ticketId],
    queryFn: ticketId ? () => supportService.getSupportMessages(ticketId) : skipToken,
    refetchInterval: 5000,
  });
}

export function useSendSupportMessage() {
  return useMutation({
    mutationFn: (message: { ticketId: string | number; text: string }) =>
      supportService.sendSupportMessage(message),
    // The key names no ticket, so the cached discussions of all tickets are invalidated, not just
    // the one written to.
    onSuccess: () => invalidate(supportKeys.messages),
    onError: (error) => console.error("Failed to send support message:", describeError(error)),
  });
}
