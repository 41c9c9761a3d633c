/*
 * Builds the address from the configured origin, the video id escaped as a single path segment,
 * and a query that carries the app id from the settings.
 */
import { VIMEO_PLAYER_APP_ID, VIMEO_PLAYER_ORIGIN } from "../settings";

/** The player's page for an embedded frame. */
export function vimeoPlayerUrl(videoId: string): string {
  const query = new URLSearchParams({
    badge: "0",
    autopause: "0",
    player_id: "0",
    app_id: VIMEO_PLAYER_APP_ID,
  });
  return `${VIMEO_PLAYER_ORIGIN}/video/${encodeURIComponent(videoId)}?${query}`;
}
