import type { BattleInvitation } from "../battles/types";

/** A notification on its way into the store, from the live channel or from the API. */
export interface NotificationInput {
  id: string;
  title: string;
  message: string;
  popupMessage?: string | null;
  userId: string | number;
  battleId?: string | null;
  battleCode?: string | null;
  battleInvitationId?: string | null;
  orderId?: string | number | null;
  /** Seconds; the live channel may also send milliseconds or a text. */
  timestamp: number | string;
  priority: string;
  data?: unknown;
  isRead: boolean;
  concernType?: string | null;
  concernTrigger?: string | null;
  battleCover?: string | null;
  battle_invitation?: BattleInvitation | null;
}

export interface StoredNotification
  extends Pick<
    NotificationInput,
    | "id"
    | "title"
    | "timestamp"
    | "isRead"
    | "priority"
    | "battleId"
    | "battleCode"
    | "concernType"
    | "concernTrigger"
    | "battleCover"
    | "battle_invitation"
  > {
  content: string;
  timestampSeconds: number | string;
  actions?: { dismiss: string; accept: string };
}
