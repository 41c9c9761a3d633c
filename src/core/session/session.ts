import { translator } from "../../i18n/translator";
import { IS_NATIVE_PLATFORM } from "../../settings";
import type { User } from "../api/account/types";
import type { AuthData, LoginRequest } from "../api/auth/types";
import { describeError } from "../describeError";
import { queryClient } from "../queryClient";
import { AppRoute } from "../routes";
import { StorageService } from "../storage/storageService";
import { showBlockingAlert } from "../stores/alertStore";
import { useNavigationStore } from "../stores/navigationStore";
import { hostedAuth } from "./hostedAuth";
import { clearUserData } from "./sessionEnd";
import { useSessionStore } from "./sessionStore";

/*
 * Owns the session: the one writer of the stored record and of the session in memory.
 *
 * Every change of the session begins a new generation. Whatever was asked for an earlier
 * one (a refresh, a profile) finds its generation gone when it answers, and is dropped.
 */
const SIGNED_OUT = { user: null, accessToken: null, isSocialAuth: false, hasSocialFollowUp: false };

/** The HTTP client comes with the first request: the login page opens without it. */
export const loadAuthService = async () => (await import("../api/auth/authService")).authService;

const UNREGISTER_LIMIT_MS = 3000;

let generation = 0;
let isLoggingOut = false;
let isRefreshing = false;

/** Tokens that this session has held: an answer to any other is none of its business. */
const sessionTokens = new Set<string>();

export async function startSession(): Promise<void> {
  const started = generation;
  const record = await StorageService.getAuthData();
  if (record && IS_NATIVE_PLATFORM) await (await import("./biometricLock")).lockAtStart();
  if (started !== generation) return;
  if (record) hold(record, record.access_token, Boolean(record.isSocialAuth));
  useSessionStore.setState({ isInitialized: true });
}

function hold(record: AuthData, accessToken: string, isSocialAuth: boolean): void {
  sessionTokens.add(accessToken);
  useSessionStore.setState({ user: record.user ?? null, accessToken, isSocialAuth });
}

/** Adopts the session of a fresh sign-in. */
export async function setAuth(record: AuthData, accessToken: string, isSocialAuth = false): Promise<void> {
  if (isLoggingOut) return;
  sessionTokens.clear();
  await adopt(record, accessToken, isSocialAuth);
}

async function adopt(record: AuthData, accessToken: string, isSocialAuth: boolean): Promise<void> {
  const adopted = ++generation;
  const stored = { ...record, isSocialAuth };
  await StorageService.setAuthData(stored);
  if (adopted !== generation) return;
  if (IS_NATIVE_PLATFORM) {
    // The offer to enable biometrics comes before whatever the new session asks the user.
    await (await import("./biometricLock")).followStoredSession(stored);
    if (adopted !== generation) return;
  }
  hold(record, accessToken, isSocialAuth);
  useSessionStore.setState({ isInitialized: true, hasSocialFollowUp: isSocialAuth });
  void queryClient.invalidateQueries({ queryKey: ["activityLog"] });
}

export async function login(request: LoginRequest): Promise<void> {
  const record = await (await loadAuthService()).login(request);
  await setAuth(record, record.access_token);
}

/** Goes out while the session still stands, but a request that hangs holds no logout up. */
async function unregisterPush(): Promise<void> {
  const { unregisterPushToken } = await import("../push/deviceToken");
  const limit = AbortSignal.timeout(UNREGISTER_LIMIT_MS);
  await Promise.race([
    unregisterPushToken(limit),
    new Promise((resolve) => limit.addEventListener("abort", resolve)),
  ]);
}

export async function logout(): Promise<void> {
  if (isLoggingOut) return;
  isLoggingOut = true;
  generation++;
  try {
    if (IS_NATIVE_PLATFORM) await unregisterPush();
    await queryClient.cancelQueries();
    await StorageService.clearAuth();
  } catch (error) {
    console.error("Failed to clear auth storage during logout:", describeError(error));
  }
  // In one go, so that no page ever renders half signed out.
  sessionTokens.clear();
  useSessionStore.setState({ ...SIGNED_OUT, isInitialized: true });
  useNavigationStore.getState().navigate?.(AppRoute.LOGIN);
  queryClient.clear();
  clearUserData();
  localStorage.removeItem("notification-prompt-shown");
  isLoggingOut = false;
}

/** Puts the fetched profile into the session that it was fetched for. */
export async function adoptProfile(user: User, accessToken: string): Promise<void> {
  if (useSessionStore.getState().accessToken !== accessToken) return;
  useSessionStore.setState({ user });
  await StorageService.updateAuthData((record) =>
    record.access_token === accessToken ? { ...record, user } : null,
  );
}

/** The hosted sign-in's current session as a record of ours; it refreshes an expired one. */
export async function refreshSupabaseToken(): Promise<AuthData | null> {
  const { data, error } = await (await hostedAuth()).getSession();
  if (error || !data.session) return null;
  const { access_token, refresh_token, expires_at, expires_in, user } = data.session;
  return {
    access_token,
    refresh_token: refresh_token ?? "",
    expires_at: typeof expires_at === "string" ? expires_at : new Date(Date.now() + 3_600_000).toISOString(),
    expires_in: String(expires_in ?? 3600),
    user: { email: user.email },
  };
}

/** A renewed record; none when the hosted sign-in holds no session any more. */
async function renew(record: AuthData): Promise<AuthData | null> {
  const renewed = record.isSocialAuth
    ? await refreshSupabaseToken()
    : await (await loadAuthService()).refreshToken();
  // The hosted session knows only the address, a refresh answer perhaps no user at all.
  return renewed && { ...renewed, user: { ...useSessionStore.getState().user, ...renewed.user } };
}

/** Renews the session after a refused request; gives the new token, or none. */
export async function refreshSession(): Promise<string | null> {
  if (isRefreshing || isLoggingOut) return null;
  isRefreshing = true;
  const started = generation;
  try {
    const record = await StorageService.getAuthData();
    if (!record) return null;
    const renewed = await renew(record);
    if (started !== generation) return null;
    if (!renewed) {
      await expireSession();
      return null;
    }
    await adopt(renewed, renewed.access_token, Boolean(record.isSocialAuth));
    return renewed.access_token;
  } catch (error) {
    if (started !== generation) return null;
    console.error("Token refresh failed:", describeError(error));
    await expireSession();
    return null;
  } finally {
    isRefreshing = false;
  }
}

/** Renews the session ahead of need. A failure has no consequence but the answer. */
export async function ensureFreshToken(): Promise<boolean> {
  const started = generation;
  try {
    const record = await StorageService.getAuthData();
    const renewed = record && (await renew(record));
    if (!renewed || isLoggingOut || started !== generation) return false;
    await adopt(renewed, renewed.access_token, Boolean(record.isSocialAuth));
    return true;
  } catch (error) {
    console.error("Failed to ensure fresh token:", describeError(error));
    return false;
  }
}

async function expireSession(): Promise<void> {
  if (isLoggingOut) return;
  showBlockingAlert({
    header: translator.t("auth.sessionExpired"),
    message: translator.t("auth.sessionExpiredMsg", "Your session has expired. Please log in again."),
  });
  await logout();
}

export function belongsToSession(accessToken: string): boolean {
  return sessionTokens.has(accessToken);
}
