import i18next from "i18next";
import { initReactI18next } from "react-i18next";
import { MARKETING_EMAIL, SERVICE_DOMAIN, SUPPORT_EMAIL } from "../settings";
import type englishCatalogue from "./catalogues/en.json";
import firstTexts from "./catalogues/en.json?first";

/**
 * The one translator of the client. Screens reach it through `useTranslation`,
 * everything else calls `translator.t`.
 */
export const translator = i18next.createInstance();

void translator.use(initReactI18next).init({
  resources: { en: { translation: firstTexts } },
  lng: "en",
  fallbackLng: "en",
  // "pt-br" and "zh-hans" are catalogues of their own: neither re-cased nor cut to their first part.
  lowerCaseLng: true,
  load: "currentOnly",
  initAsync: false,
  // Texts may arrive after the screen that shows them.
  react: { bindI18nStore: "added" },
  // Texts are rendered as plain text, so values go in as they are. Addresses that
  // stand inside texts come from the settings, for every language.
  interpolation: {
    escapeValue: false,
    defaultVariables: {
      supportEmail: SUPPORT_EMAIL,
      marketingEmail: MARKETING_EMAIL,
      serviceDomain: SERVICE_DOMAIN,
    },
  },
});

/** English texts beyond those of the login page: the lobby's come first, every other page waits for all. */
export const loadLobbyTexts = loadOnce(() => import("./catalogues/en.json?lobby"));
const loadRest = loadOnce(() => import("./catalogues/en.json?rest"));

export async function loadAllTexts(): Promise<void> {
  await Promise.all([loadLobbyTexts(), loadRest()]);
}

function loadOnce(load: () => Promise<{ default: object }>): () => Promise<void> {
  let loading: Promise<void> | undefined;
  return () => {
    loading ??= load().then(({ default: texts }) => {
      translator.addResourceBundle("en", "translation", texts, true);
    });
    loading.catch(() => {
      loading = undefined;
    });
    return loading;
  };
}

/** Code that shows only with its texts, so that no catalogue key is ever seen. */
export async function withTexts<Chunk>(chunk: Promise<Chunk>, texts = loadAllTexts()): Promise<Chunk> {
  const [loaded] = await Promise.all([chunk, texts]);
  return loaded;
}

declare module "i18next" {
  interface CustomTypeOptions {
    defaultNS: "translation";
    resources: { translation: typeof englishCatalogue };
  }
}
