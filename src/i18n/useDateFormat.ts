import { formatDate, type Moment } from "../core/format/date";
import { dateLocale } from "./dateLocales";
import { useLanguage } from "./language";

/** Writes moments in the user's language, by a date-fns pattern; empty for what is no date. */
export function useDateFormat(): (moment: Moment, pattern: string) => string {
  const { language } = useLanguage();
  return (moment, pattern) => formatDate(moment, pattern, dateLocale(language));
}
