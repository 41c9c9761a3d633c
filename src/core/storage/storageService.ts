import { IS_NATIVE_PLATFORM } from "../../settings";
import type { AuthData } from "../api/auth/types";
import { describeError } from "../describeError";
import { SecureStorage } from "../platform/secureStorage";

export const StorageKey = {
  ACCESS_TOKEN: "access_token",
  REFRESH_TOKEN: "refresh_token",
  SESSION_ID: "session_id",
  AUTH_DATA: "auth_data",
  EXPIRES_AT: "expires_at",
} as const;

const AUTH_STORAGE_KEYS = Object.values(StorageKey);

/** Keys under which the hosted sign-in keeps its own session. */
const HOSTED_AUTH_PREFIX = "sb-";

/**
 * What the device's secure storage refused to keep or to remove (null). It lasts as long as the page
 * and comes before what is stored: a full device still reads, and would give back the old value.
 */
const unsaved = new Map<string, string | null>();

async function read(key: string): Promise<string | null> {
  const kept = unsaved.get(key);
  return kept === undefined ? (await SecureStorage.get({ key })).value : kept;
}

/** A store that can't be read counts as an empty one. */
const get = (key: string) => read(key).catch(() => null);

/** Whether the session has left the store: one that can't be read says nothing of it. */
const isSignedOut = () =>
  read(StorageKey.AUTH_DATA).then(
    (record) => record === null,
    () => false,
  );

async function set(key: string, value: string): Promise<void> {
  try {
    await SecureStorage.set({ key, value });
    unsaved.delete(key);
  } catch (error) {
    console.error(`StorageService.set failed for "${key}":`, describeError(error));
    unsaved.set(key, value);
  }
}

async function remove(key: string): Promise<void> {
  try {
    await SecureStorage.remove({ key });
    unsaved.delete(key);
  } catch {
    unsaved.set(key, null);
  }
}

async function clear(): Promise<void> {
  try {
    await SecureStorage.clear();
    unsaved.clear();
  } catch {
    if (IS_NATIVE_PLATFORM) throw new Error("SecureStorage.clear failed");
    for (const key of await keys()) unsaved.set(key, null);
  }
}

async function keys(): Promise<string[]> {
  const stored = await SecureStorage.keys().catch(() => ({ keys: [] }));
  const known = new Set([...stored.keys, ...unsaved.keys()]);
  return [...known].filter((key) => unsaved.get(key) !== null);
}

async function getAuthData(): Promise<AuthData | null> {
  const text = await get(StorageKey.AUTH_DATA);
  if (!text) return null;
  try {
    return JSON.parse(text) as AuthData;
  } catch {
    await remove(StorageKey.AUTH_DATA);
    return null;
  }
}

async function writeAuthData(record: AuthData): Promise<void> {
  try {
    await set(StorageKey.AUTH_DATA, JSON.stringify(record));
    if (typeof record.access_token === "string") await set(StorageKey.ACCESS_TOKEN, record.access_token);
    if (typeof record.refresh_token === "string") await set(StorageKey.REFRESH_TOKEN, record.refresh_token);
    if (record.expires_at != null) await set(StorageKey.EXPIRES_AT, String(record.expires_at));
    if (record.session_id != null) await set(StorageKey.SESSION_ID, String(record.session_id));
  } catch (error) {
    console.error("setAuthData failed:", describeError(error));
    await Promise.all(AUTH_STORAGE_KEYS.map(remove));
  }
}

async function removeAuthData(): Promise<void> {
  await Promise.all(AUTH_STORAGE_KEYS.map(remove));
  await clearHostedSession();
}

async function clearHostedSession(): Promise<void> {
  const stored = await keys();
  await Promise.all(stored.filter((key) => key.startsWith(HOSTED_AUTH_PREFIX)).map(remove));
}

/**
 * Changes of the session record run one after the other, those of other tabs included: a late write
 * never mixes with a newer one, nor brings back what another tab has just signed out of.
 */
let lastChange: Promise<unknown> = Promise.resolve();

function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = lastChange.then(() => besideOtherTabs(change));
  lastChange = result.catch(() => {});
  return result;
}

/** A browser that forbids storage refuses locks as well: the change is then made without one. */
async function besideOtherTabs<Result>(change: () => Promise<Result>): Promise<Result> {
  let made: Promise<Result> | undefined;
  const make = () => {
    made ??= change();
    return made;
  };
  await navigator.locks?.request("stored-session", make).catch(() => {});
  return make();
}

export const StorageService = {
  get,
  set,
  remove,
  clear,
  keys,
  isSignedOut,
  getAuthData,
  clearHostedSession,
  setAuthData: (record: AuthData) => inTurn(() => writeAuthData(record)),
  clearAuth: () => inTurn(removeAuthData),

  /** Changes the record that is stored at that moment; a change that gives null leaves it. */
  updateAuthData: (change: (record: AuthData) => AuthData | null) =>
    inTurn(async () => {
      const record = await getAuthData();
      const changed = record && change(record);
      if (changed) await writeAuthData(changed);
    }),
};
