import { hostedAuth } from "../core/session/hostedAuth";

/**
 * Begins the hosted session that the recovery link carries in the address's fragment. Gives
 * the account's address; null when the link is none or no longer good.
 */
export async function beginRecovery(fragment: string): Promise<string | null> {
  const link = new URLSearchParams(fragment.replace(/^#/, ""));
  const access_token = link.get("access_token");
  const refresh_token = link.get("refresh_token");
  if (link.get("type") !== "recovery" || !access_token || !refresh_token) return null;
  const { data, error } = await (await hostedAuth()).setSession({ access_token, refresh_token });
  return error ? null : (data.user?.email ?? "");
}

export async function recoveryToken(): Promise<string | undefined> {
  const { data } = await (await hostedAuth()).getSession();
  return data.session?.access_token;
}
