import i18next from "i18next";
import { initReactI18next } from "react-i18next";
import { MARKETING_EMAIL, SERVICE_DOMAIN, SUPPORT_EMAIL } from "../settings";
import englishCatalogue from "./catalogues/en.json";

/**
 * The one translator of the client. Screens reach it through `useTranslation`,
 * everything else calls `translator.t`.
 */
export const translator = i18next.createInstance();

void translator.use(initReactI18next).init({
  resources: { en: { translation: englishCatalogue } },
  lng: "en",
  fallbackLng: "en",
  // "pt-br" and "zh-hans" are catalogues of their own: neither re-cased nor cut to their first part.
  lowerCaseLng: true,
  load: "currentOnly",
  initAsync: false,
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

declare module "i18next" {
  interface CustomTypeOptions {
    defaultNS: "translation";
    resources: { translation: typeof englishCatalogue };
  }
}
