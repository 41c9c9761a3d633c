import type { ReactNode } from "react";
import { I18nProvider } from "react-aria-components/I18nProvider";
import { useTranslation } from "react-i18next";
import { LOCALE_TAGS, normalizeLanguage } from "../i18n/languages";

/**
 * The component library speaks the client's language inside, not the browser's, always by the
 * Gregorian calendar. Pages run from left to right in Arabic too: Latin script in its tag makes
 * arrow keys and popovers do the same, and keeps the digits 0 to 9.
 */
export function ControlsLocale({ children }: { children: ReactNode }) {
  const { i18n } = useTranslation();
  const tag = LOCALE_TAGS[normalizeLanguage(i18n.language)].replace("ar-", "ar-Latn-");
  return <I18nProvider locale={`${tag}-u-ca-gregory`}>{children}</I18nProvider>;
}
