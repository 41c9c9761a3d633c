import { translator } from "../../i18n/translator";
import { API_BASE, JOIN_BATTLES_URL, MISSIONS_SITE_URL } from "../../settings";
import type { AuthData } from "../api/auth/types";
import { openExternalUrl } from "../platform/browser";
import { StorageKey, StorageService } from "../storage/storageService";
import { showBlockingAlert } from "../stores/alertStore";
import { confirmLeavingApp } from "../stores/leavingAppStore";

/**
 * A one-time token that signs the user in on the service's other sites; null when there is
 * none. The request goes around the API client: a refusal must not end or refresh the session.
 */
export async function createAuthRelay(): Promise<string | null> {
  const accessToken = await StorageService.get(StorageKey.ACCESS_TOKEN);
  if (!accessToken) return null;
  try {
    const response = await fetch(`${API_BASE}/auth/create-relay`, {
      method: "POST",
      headers: { "Content-Type": "application/json", Authorization: `Bearer ${accessToken}` },
      body: JSON.stringify(relayRequest(await StorageService.getAuthData())),
    });
    if (!response.ok) return null;
    return ((await response.json()) as { relay_token?: string } | null)?.relay_token || null;
  } catch {
    return null;
  }
}

function relayRequest(record: AuthData | null) {
  const sessionId = Number.parseInt(String(record?.session_id), 10);
  const text = (value: unknown) => (typeof value === "string" && value ? value : undefined);
  return {
    remember_me: record?.rememberMe ?? record?.remember_me ?? true,
    refresh_token: text(record?.refresh_token),
    session_id: Number.isFinite(sessionId) ? sessionId : undefined,
    expires_at: text(record?.expires_at),
  };
}

export function appendAuthRelay(address: string, token: string): string {
  try {
    const url = new URL(address);
    url.searchParams.set("auth_relay", token);
    return url.href;
  } catch {
    return `${address}${address.includes("?") ? "&" : "?"}auth_relay=${encodeURIComponent(token)}`;
  }
}

/** Opens a page of the service's website with the user signed in there, after the notice. */
export async function openWithAuthRelay(address: string): Promise<void> {
  if (!(await confirmLeavingApp())) return;
  const token = await createAuthRelay();
  if (token) {
    await openExternalUrl(appendAuthRelay(address, token));
  } else {
    showBlockingAlert({
      header: translator.t("common.error"),
      message: translator.t("leavingApp.errorOpening"),
    });
  }
}

export const openJoinBattlesSite = () => openWithAuthRelay(JOIN_BATTLES_URL);
export const openMissions = () => openWithAuthRelay(MISSIONS_SITE_URL);
