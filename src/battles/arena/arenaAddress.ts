import { TRADE_BASE_URL } from "../../settings";

export const ARENA_ORIGIN = new URL(TRADE_BASE_URL).origin;

/** The address of a path on the trading platform; null when the path leads away from there. */
export function arenaAddress(path: string): URL | null {
  if (!URL.canParse(TRADE_BASE_URL + path)) return null;
  const address = new URL(TRADE_BASE_URL + path);
  return address.origin === ARENA_ORIGIN ? address : null;
}
