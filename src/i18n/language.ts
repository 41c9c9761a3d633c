import { useTranslation } from "react-i18next";
import { describeError } from "../core/describeError";
import { orReload } from "../core/orReload";
import { getSessionId } from "../core/session/previousSession";
import { useLanguageStore } from "../core/stores/languageStore";
import { loadCatalogue } from "./catalogueLoader";
import { loadDateLocale } from "./dateLocales";
import {
  detectLanguage,
  languageFromCookie,
  languageFromLocalStorage,
  setLanguageCookie,
  storedLanguage,
  storeLanguage,
} from "./languageSources";
import { type Language, normalizeLanguage, RTL_LANGUAGES, SUPPORTED_LANGUAGES } from "./languages";
import { translator } from "./translator";

/** How long a slow catalogue may hold up the first page, which then starts in English. */
const START_LIMIT_MS = 4000;

/** The latest choice wins, however late an earlier one's texts arrive. */
let latestChoice = 0;

/** Chooses the language before anything renders. It always resolves. */
export async function initLanguage(): Promise<void> {
  const choice = chooseAtStart().catch((error) => {
    // The stored choice stays, for the next start.
    console.error("Failed to start in the chosen language:", describeError(error));
  });
  await Promise.race([choice, new Promise((resolve) => setTimeout(resolve, START_LIMIT_MS))]);
}

async function chooseAtStart(): Promise<void> {
  const language =
    languageFromCookie() ??
    languageFromLocalStorage() ??
    (await storedLanguage().catch(() => null)) ??
    (await detectAndStore());
  if (await showIn(language)) remember(language);
}

async function detectAndStore(): Promise<Language> {
  const language = await detectLanguage().catch((): Language => "en");
  // The first page does not wait for it.
  storeLanguage(language).catch(() => {});
  return language;
}

/** Loads a language's texts and shows them, unless another choice was made meanwhile. */
async function showIn(language: Language): Promise<boolean> {
  const choice = ++latestChoice;
  await Promise.all([loadLanguageBundle(language), loadDateLocale(language)]);
  if (choice !== latestChoice) return false;
  await translator.changeLanguage(language);
  // Fonts, screen readers and the breaking of lines go by it.
  document.documentElement.lang = language;
  applyTextDirection(language);
  return true;
}

async function loadLanguageBundle(language: Language): Promise<void> {
  const catalogue = await loadCatalogue(language);
  if (catalogue) translator.addResourceBundle(language, "translation", catalogue.default, true, true);
}

function remember(language: Language): void {
  useLanguageStore.getState().setLanguage(language);
  setLanguageCookie(language);
}

/** Texts of a right-to-left language read so by themselves; the document's own direction stays. */
function applyTextDirection(language: Language): void {
  document.body.classList.toggle("rtl", RTL_LANGUAGES.includes(language));
}

export async function changeLanguage(code: string): Promise<void> {
  const language = normalizeLanguage(code);
  try {
    if (!(await orReload(() => showIn(language)))) return;
    remember(language);
    await storeLanguage(language);
    if (await getSessionId()) void saveInProfile(language);
  } catch (error) {
    console.error("Failed to change language:", describeError(error));
  }
}

async function saveInProfile(language: Language): Promise<void> {
  try {
    const [{ accountService }, { accountKeys }, { invalidate }] = await Promise.all([
      import("../core/api/account/accountService"),
      import("../core/api/account/accountQueries"),
      import("../core/api/invalidate"),
    ]);
    await accountService.updateProfileSettings({ notificationLanguage: language });
    // The profile page would save the former language again.
    invalidate(accountKeys.settingsProfile);
  } catch (error) {
    console.error("Failed to save language to database:", describeError(error));
  }
}

export function useLanguage() {
  const { i18n } = useTranslation();
  return { language: i18n.language as Language, changeLanguage, availableLanguages: SUPPORTED_LANGUAGES };
}
