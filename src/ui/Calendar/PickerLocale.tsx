import type { ReactNode } from "react";
import { I18nProvider } from "react-aria-components/I18nProvider";
import { useTranslation } from "react-i18next";
import { LOCALE_TAGS, normalizeLanguage } from "../../i18n/languages";

/** Dates and numbers inside read as in the client's language, always by the Gregorian calendar. */
export function PickerLocale({ children }: { children: ReactNode }) {
  const { i18n } = useTranslation();
  const tag = LOCALE_TAGS[normalizeLanguage(i18n.language)];
  return <I18nProvider locale={`${tag}-u-ca-gregory`}>{children}</I18nProvider>;
}
