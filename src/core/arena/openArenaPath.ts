import { IS_NATIVE_PLATFORM } from "../../settings";
import { currentSession } from "../http/sessionSlot";
import { AppRoute } from "../routes";
import { appendAuthRelay, createAuthRelay } from "../session/authRelay";
import { StorageKey, StorageService } from "../storage/storageService";
import { useNavigationStore } from "../stores/navigationStore";
import { arenaAddress } from "./arenaAddress";

/** Nobody waits longer than this for a sign-in that the trading platform can also do itself. */
const RELAY_TIMEOUT_MS = 5000;

/**
 * Opens a path of the trading platform, signed in: in a new tab, or on the phone on the arena page.
 *
 * Call it straight from the press: browsers block tabs that open later. Where the path is only known
 * after a request, hand over its promise; a promise without a path opens nothing.
 */
export async function openArenaPath(path: string | Promise<string | null | undefined>): Promise<void> {
  await (IS_NATIVE_PLATFORM ? openInApp(path) : openInNewTab(path)).catch(() => {});
}

type ArenaPath = Parameters<typeof openArenaPath>[0];

async function openInNewTab(pendingPath: ArenaPath): Promise<void> {
  const asked = currentSession();
  const tab = window.open("", "_blank");
  // The trading platform gets no hold on this page.
  if (tab) tab.opener = null;
  const path = await Promise.resolve(pendingPath).catch(() => null);
  const address = path && arenaAddress(path)?.href;
  const token = address && (await Promise.race([createAuthRelay(), after(RELAY_TIMEOUT_MS)]));
  // Nobody enters the arena for a user who has left meanwhile.
  if (!address || asked !== currentSession()) {
    tab?.close();
    return;
  }
  // Where tabs are blocked all the same, the arena takes this one.
  (tab ?? window).location.assign(token ? appendAuthRelay(address, token) : address);
}

async function openInApp(pendingPath: ArenaPath): Promise<void> {
  const asked = currentSession();
  const path = await pendingPath;
  const token = await StorageService.get(StorageKey.ACCESS_TOKEN);
  if (!path || !token || asked !== currentSession()) return;
  const query = `path=${encodeURIComponent(path)}&token=${encodeURIComponent(token)}`;
  useNavigationStore.getState().navigate?.(`${AppRoute.ARENA}?${query}`);
}

function after(delay: number): Promise<null> {
  return new Promise((resolve) => setTimeout(resolve, delay, null));
}
