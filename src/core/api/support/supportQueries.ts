import { skipToken, useMutation, useQuery } from "@tanstack/react-query";
import { describeError } from "../../describeError";
import { invalidate } from "../invalidate";
import { supportService } from "./supportService";
import type { SupportRequestPayload, SupportTicketFilters } from "./types";

type MaybeId = string | number | null | undefined;

const ticketsKey = ["tickets"];
export const supportMessagesKey = ["support-messages"];

export function useFaq(question?: string, language?: string) {
  return useQuery({
    queryKey: ["faq", question, language],
    queryFn: () => supportService.getFaq(question, language),
    staleTime: 300_000,
  });
}

export function useSupportTickets(filters: SupportTicketFilters = {}) {
  return useQuery({
    queryKey: [...ticketsKey, filters],
    queryFn: () => supportService.getTickets(filters),
  });
}

export function useSupportTicket(id: MaybeId) {
  return useQuery({
    queryKey: ["ticket", id],
    queryFn: id ? () => supportService.getTicketDetails(id) : skipToken,
  });
}

export function useSubmitSupportRequest() {
  return useMutation({
    mutationFn: (request: SupportRequestPayload) => supportService.submitSupportRequest(request),
    onSuccess: () => invalidate(ticketsKey),
  });
}

/** The discussion of a ticket, kept up to date while it is shown. */
export function useSupportMessages(ticketId: MaybeId) {
  return useQuery({
    queryKey: [...supportMessagesKey, ticketId],
    queryFn: ticketId ? () => supportService.getSupportMessages(ticketId) : skipToken,
    refetchInterval: 5000,
  });
}

export function useSendSupportMessage() {
  return useMutation({
    mutationFn: (message: { ticketId: string | number; text: string }) =>
      supportService.sendSupportMessage(message),
    onSuccess: () => invalidate(supportMessagesKey),
    onError: (error) => console.error("Failed to send support message:", describeError(error)),
  });
}
