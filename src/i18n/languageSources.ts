import { Device } from "../core/platform/device";
import { SecureStorage } from "../core/platform/secureStorage";
import { IS_NATIVE_PLATFORM, LANGUAGE_COOKIE_DOMAIN } from "../settings";
import { type Language, normalizeLanguage } from "./languages";

const LANGUAGE_STORAGE_KEY = "lang";
const LANGUAGE_COOKIE = "quellors-lang";

export function languageFromCookie(): Language | null {
  try {
    // A cookie that is there twice (of the host and of the domain) tells nothing.
    const pieces = `; ${document.cookie}`.split(`; ${LANGUAGE_COOKIE}=`);
    const value = pieces.length === 2 && pieces[1]?.split(";")[0];
    return value ? normalizeLanguage(value) : null;
  } catch {
    return null;
  }
}

export function setLanguageCookie(language: Language): void {
  try {
    const expires = new Date();
    expires.setFullYear(expires.getFullYear() + 1);
    const parent = LANGUAGE_COOKIE_DOMAIN.replace(/^\./, "");
    const domain = window.location.hostname.includes(parent) ? `; domain=${LANGUAGE_COOKIE_DOMAIN}` : "";
    // biome-ignore lint/suspicious/noDocumentCookie: the sibling sites read it, and the cookie store is not everywhere.
    document.cookie = `${LANGUAGE_COOKIE}=${language}; expires=${expires.toUTCString()}; path=/; SameSite=Lax${domain}`;
  } catch {
    // A browser that refuses cookies still has the other places.
  }
}

export function languageFromLocalStorage(): Language | null {
  try {
    const stored = localStorage.getItem("language-storage");
    return stored ? normalizeLanguage(persistedLanguage(stored)) : null;
  } catch {
    return null;
  }
}

function persistedLanguage(stored: string): string {
  try {
    return JSON.parse(stored)?.state?.language || stored;
  } catch {
    return stored;
  }
}

export async function storedLanguage(): Promise<Language | null> {
  const { value } = await SecureStorage.get({ key: LANGUAGE_STORAGE_KEY });
  return value ? normalizeLanguage(value) : null;
}

export async function storeLanguage(language: Language): Promise<void> {
  await SecureStorage.set({ key: LANGUAGE_STORAGE_KEY, value: language });
}

/** The phone's language, or the first one other than English that the browser prefers. */
export async function detectLanguage(): Promise<Language> {
  if (IS_NATIVE_PLATFORM) return normalizeLanguage((await Device.getLanguageCode()).value ?? "");
  const preferred = navigator.languages?.length ? navigator.languages : [navigator.language];
  return (
    preferred
      .filter(Boolean)
      .map(normalizeLanguage)
      .find((language) => language !== "en") ?? "en"
  );
}
