import { API_ORIGIN, WEB_APP_ORIGIN } from "../settings";

/** The public page of a battle, which carries a preview for messengers. */
export function battleShareUrl(idOrCode: string | number): string {
  return `${API_ORIGIN}/api/public/share/battle/${encodeURIComponent(idOrCode)}`;
}

export function communityTopicUrl(topicId: string | number): string {
  return `${WEB_APP_ORIGIN}/community/topic/${encodeURIComponent(topicId)}`;
}
