import { ARENA_BASE_URL } from "../../settings";

export const ARENA_ORIGIN = new URL(ARENA_BASE_URL).origin;

/** The address of a path on the trading platform; null for what would lead to another host. */
export function arenaAddress(path: string): URL | null {
  return path === "" || path.startsWith("/") ? new URL(ARENA_BASE_URL + path) : null;
}
