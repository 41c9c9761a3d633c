export type NotificationId = string | number;

export interface BattleInvitation {
  id: string | number;
  status: string;
  updated_at?: string | null;
}

/** An entry of GET `battles/notifications`. */
export interface ApiNotification {
  id: NotificationId;
  title: string;
  message: string;
  battle_id?: string | number | null;
  battle_invitation_id?: string | number | null;
  battle_cover?: string | null;
  created_at: string;
  is_read: boolean;
  concern_type?: string | null;
  concern_trigger?: string | null;
  battle_invitation?: BattleInvitation | null;
}

/** A notification on its way into the store, from the live channel or from the API. */
export interface NotificationInput {
  id: NotificationId;
  title: string;
  message: string;
  popupMessage?: string | null;
  userId: string | number;
  battleId?: string | number | null;
  battleCode?: string | null;
  battleInvitationId?: string | number | null;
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
