import { formatDate, type Moment, parseMoment } from "../../core/format/date";

/** "MM/DD/YY - HH:MM:SS" in local time. */
export function formatPickerDate(moment: Moment): string {
  return formatDate(moment, "MM/dd/yy - HH:mm:ss");
}

/** The day's moment at the hours and minutes of `time`, both local; nothing when either is no date. */
export function mergeDateAndTime(day: Moment, time: Moment): string | undefined {
  const merged = parseMoment(day);
  const clock = parseMoment(time);
  if (!merged || !clock) return undefined;
  merged.setHours(clock.getHours(), clock.getMinutes());
  return merged.toISOString();
}
