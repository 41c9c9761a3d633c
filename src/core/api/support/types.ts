import type { SortOrder } from "../enums";

export type SupportCategory =
  | "TECHNICAL_ISSUES"
  | "ACCOUNT_AND_VERIFICATION"
  | "TRADING_AND_BATTLE"
  | "DEPOSITS_AND_WITHDRAWALS"
  | "GENERAL_INQUIRES";

export interface SupportRequestPayload {
  quelorName: string;
  emailAddress: string;
  requestCategory: SupportCategory;
  description: string;
  attachment?: File | null;
}

export interface FaqItem {
  /** The group that the question belongs to. */
  type: string;
  question: string;
  answer: string;
}

export interface SupportTicket {
  id: string | number;
  /** Names the ticket's discussion, whose messages and live stream go by it. */
  ticketId: string | number;
  /** The category's display name. */
  requestCategory: string;
  createdAt: string;
  lastUpdate: string;
  status: string;
  publicReply?: string | null;
}

export interface SupportTicketFilters {
  category?: string;
  categories?: string[];
  statuses?: string[];
  createdAtFrom?: string;
  createdAtTo?: string;
  lastUpdateFrom?: string;
  lastUpdateTo?: string;
  sortOrder?: SortOrder;
}

export interface TicketMessage {
  id: string | number;
  userId: string | number;
  senderName?: string | null;
  senderAvatar?: string | null;
  text: string;
  createdAt: string;
}
