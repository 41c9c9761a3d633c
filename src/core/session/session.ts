import type { AxiosError } from "axios";
import { translator } from "../../i18n/translator";
import { IS_NATIVE_PLATFORM } from "../../settings";
import type { User } from "../api/account/types";
import type { AuthData, LoginRequest } from "../api/auth/types";
import { describeError } from "../describeError";
import { registerSession } from "../http/sessionSlot";
import { orReload } from "../orReload";
import { AppRoute } from "../routes";
import { deviceStorage, tabStorage } from "../storage/browserStorage";
import { StorageService } from "../storage/storageService";
import { showBlockingAlert } from "../stores/alertStore";
import { useNavigationStore } from "../stores/navigationStore";
import { hostedAuth } from "./hostedAuth";
import { tellOtherTabs } from "./otherTabs";
import { clearUserData } from "./sessionEnd";
import { useSessionStore } from "./sessionStore";
import { isSameUser, withNews, withoutBalance } from "./sessionUser";

/*
 * Owns the session: the one writer of the stored record and of the session in memory.
 *
 * Sessions are numbered: each sign-in and each logout begins the next. Whatever was asked
 * for an earlier one (a request, a refresh) finds its session gone when it answers, and is
 * dropped.
 */
const SIGNED_OUT = { user: null, accessToken: null, isSocialAuth: false, hasSocialFollowUp: false };

/** The HTTP client comes with the first request: the login page opens without it. */
export const loadAuthService = async () =>
  (await orReload(() => import("../api/auth/authService"))).authService;

const UNREGISTER_LIMIT_MS = 3000;
const RENEWAL_LIMIT_MS = 15_000;
/** Whoever refuses a token that was just renewed would refuse the next one as well. */
const JUST_RENEWED_MS = 60_000;

let session = 0;
let isLoggingOut = false;
let isRefreshing = false;
let renewedAt = 0;

registerSession({ current: () => session, refresh: refreshSession });

export async function startSession(): Promise<void> {
  const started = session;
  const record = await storedSession();
  if (record && IS_NATIVE_PLATFORM) await (await import("./biometricLock")).lockAtStart();
  if (started !== session) return;
  if (record) hold(record, record.access_token, Boolean(record.isSocialAuth));
  useSessionStore.setState({ isInitialized: true });
}

async function storedSession(): Promise<AuthData | null> {
  const record = await StorageService.getAuthData();
  return record && hasToken(record) ? record : null;
}

/** A record without a token is none: every request of its session would be refused. */
function hasToken(record: AuthData): boolean {
  return typeof record.access_token === "string" && record.access_token !== "";
}

function hold(record: AuthData, accessToken: string, isSocialAuth: boolean): void {
  useSessionStore.setState({ user: withoutBalance(record.user), accessToken, isSocialAuth });
}

/** Takes over what another tab has stored, which may know less of the user. */
function holdStored(record: AuthData): void {
  const user = withNews(useSessionStore.getState().user, record.user);
  hold({ ...record, user }, record.access_token, Boolean(record.isSocialAuth));
}

/** Adopts the session of a fresh sign-in. */
export async function setAuth(record: AuthData, accessToken: string, isSocialAuth = false): Promise<void> {
  if (isLoggingOut) return;
  if (!hasToken(record)) throw new NoSessionError("The sign-in was answered without a token");
  session++;
  await adopt(record, accessToken, isSocialAuth);
}

/** Stores and holds a record; false when its session ended meanwhile. */
async function adopt(record: AuthData, accessToken: string, isSocialAuth: boolean): Promise<boolean> {
  const adopted = session;
  const stored = { ...record, isSocialAuth };
  await StorageService.setAuthData(stored);
  if (adopted !== session) return false;
  tellOtherTabs();
  if (IS_NATIVE_PLATFORM) {
    // The offer to enable biometrics comes before whatever the new session asks the user.
    await (await import("./biometricLock")).followStoredSession(stored);
    if (adopted !== session) return false;
  }
  hold(record, accessToken, isSocialAuth);
  useSessionStore.setState({ isInitialized: true, hasSocialFollowUp: isSocialAuth });
  return true;
}

export async function login(request: LoginRequest): Promise<void> {
  const record = await (await loadAuthService()).login(request);
  await setAuth(record, record.access_token);
}

/** Goes out while the session still stands, but neither a failure nor a request that hangs holds a logout up. */
async function unregisterPush(): Promise<void> {
  const limit = AbortSignal.timeout(UNREGISTER_LIMIT_MS);
  await Promise.race([
    import("../push/deviceToken").then(({ unregisterPushToken }) => unregisterPushToken(limit)),
    new Promise((resolve) => limit.addEventListener("abort", resolve)),
  ]).catch((error) => console.error("Failed to unregister from push messages:", describeError(error)));
}

export async function logout(): Promise<void> {
  if (isLoggingOut) return;
  isLoggingOut = true;
  session++;
  try {
    if (IS_NATIVE_PLATFORM) await unregisterPush();
    await StorageService.clearAuth();
  } catch (error) {
    console.error("Failed to clear auth storage during logout:", describeError(error));
  }
  isLoggingOut = false;
  tellOtherTabs();
  leave();
}

/** In one go, so that no page ever renders half signed out. */
function leave(): void {
  useSessionStore.setState({ ...SIGNED_OUT, isInitialized: true });
  useNavigationStore.getState().navigate?.(AppRoute.LOGIN);
  clearUserData();
  deviceStorage.remove("notification-prompt-shown");
  // After a reload the community, which keeps them, may not have loaded again.
  tabStorage.remove("communityDrafts");
}

/**
 * The tabs of a browser share the stored session: one that signs out or in takes the others
 * along, and one that renews it spares them the same.
 */
export async function followOtherTabs(): Promise<void> {
  const asked = session;
  const record = await storedSession();
  if (!record && !(await StorageService.isSignedOut())) return;
  if (asked !== session || isLoggingOut) return;
  const { accessToken, user } = useSessionStore.getState();
  if (accessToken !== null && !isSameUser(record?.user, user)) {
    session++;
    leave();
  }
  if (record && record.access_token !== accessToken) holdStored(record);
}

/** Puts the fetched profile into the session that it was fetched for. */
export async function adoptProfile(profile: User, accessToken: string): Promise<void> {
  if (useSessionStore.getState().accessToken !== accessToken) return;
  const user = withoutBalance(profile);
  useSessionStore.setState({ user });
  await StorageService.updateAuthData((record) =>
    record.access_token === accessToken ? { ...record, user } : null,
  );
}

/** The hosted sign-in's current session as a record of ours; it refreshes an expired one. */
export async function refreshSupabaseToken(): Promise<AuthData | null> {
  const { data, error } = await (await hostedAuth()).getSession();
  // Without a connection nothing is known of the session.
  if (error?.name === "AuthRetryableFetchError") throw error;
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

class NoSessionError extends Error {}

/** The other tabs wait for the one that renews: an answer that never comes must not hold them. */
function withinLimit<Answer>(answer: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error("The renewal took too long")), RENEWAL_LIMIT_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Renews the stored session; gives the new token, or none when the session ended meanwhile. */
async function renew(record: AuthData): Promise<string | null> {
  const asked = session;
  const isSocialAuth = Boolean(record.isSocialAuth);
  const renewed = await withinLimit(
    isSocialAuth ? refreshSupabaseToken() : loadAuthService().then((service) => service.refreshToken()),
  );
  if (asked !== session) {
    // The hosted sign-in has just stored its tokens again.
    if (isSocialAuth && !useSessionStore.getState().isSocialAuth) await StorageService.clearHostedSession();
    return null;
  }
  if (!renewed || !hasToken(renewed)) throw new NoSessionError("The renewal brought no token");
  renewedAt = Date.now();
  // The hosted session knows only the address, a refresh answer perhaps no user at all.
  const user = withNews(useSessionStore.getState().user, renewed.user);
  const isAdopted = await adopt({ ...renewed, user }, renewed.access_token, isSocialAuth);
  return isAdopted ? renewed.access_token : null;
}

/** Renews the session after a refused request; gives the new token, or none. */
async function refreshSession(refusedToken: string): Promise<string | null> {
  if (isRefreshing || isLoggingOut) return null;
  isRefreshing = true;
  const asked = session;
  try {
    return await oneTabAtATime(async () => {
      const record = await storedSession();
      if (asked !== session) return null;
      if (!record) {
        // The session ended unheard: in another tab while this one started, or with the site's data.
        await followOtherTabs();
        return null;
      }
      if (record.access_token === refusedToken)
        return Date.now() - renewedAt < JUST_RENEWED_MS ? null : renew(record);
      // Another tab has renewed it meanwhile, or signed in as somebody else, whom this one is about to follow.
      if (!isSameUser(record.user, useSessionStore.getState().user)) return null;
      holdStored(record);
      return record.access_token;
    });
  } catch (error) {
    if (asked !== session) return null;
    console.error("Token refresh failed:", describeError(error));
    if (error instanceof NoSessionError || isRefusal(error)) await expireSession();
    return null;
  } finally {
    isRefreshing = false;
  }
}

/** Only a refusal ends the session: a lost connection, a failing or busy server says nothing of it. */
function isRefusal(error: unknown): boolean {
  const { status = 0 } = (error as AxiosError).response ?? {};
  return status >= 400 && status < 500 && status !== 429;
}

function oneTabAtATime<Result>(work: () => Promise<Result>): Promise<Result> {
  return navigator.locks ? navigator.locks.request("session", work) : work();
}

/** Renews the session ahead of need. A failure has no consequence but the answer. */
export async function ensureFreshToken(): Promise<boolean> {
  try {
    const record = await storedSession();
    return record !== null && !isLoggingOut && (await renew(record)) !== null;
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
