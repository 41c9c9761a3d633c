/*
 * Fills ids and tag names into the route patterns of AppRoute, so that links to community pages
 * follow when a pattern changes.
 */
import { generatePath } from "react-router";
import { AppRoute } from "../core/routes";

export function topicPath(id: string): string {
  return generatePath(AppRoute.COMMUNITY_TOPIC, { id });
}

export function memberPath(id: string): string {
  return generatePath(AppRoute.COMMUNITY_USER_PROFILE, { id });
}

/** The tag without its "#". */
export function hashtagPath(name: string): string {
  return generatePath(AppRoute.COMMUNITY_HASHTAG, { name });
}
