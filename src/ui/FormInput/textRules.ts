import { withLatinDigits } from "../../core/format/digits";

/** Keeps a typed 24-hour time in the form "hh:mm" as far as it goes. */
export function normaliseTime(text: string): string {
  let digits = withLatinDigits(text).replace(/[^\d:]/g, "");
  if (digits.length <= 2) return digits;
  if (digits.length === 3 && !digits.includes(":")) digits = `${digits.slice(0, 2)}:${digits.slice(2)}`;
  if (!digits.includes(":")) return digits.slice(0, 5);

  const [typedHour = "", typedMinute = ""] = digits.split(":");
  const hour = typedHour.slice(0, 2);
  const minute = (typedHour.slice(2) + typedMinute).slice(0, 2);
  const cappedHour = hour.length === 2 && Number(hour) > 23 ? "23" : hour;
  const cappedMinute = minute.length === 2 && Number(minute) > 59 ? "59" : minute;
  return cappedMinute ? `${cappedHour}:${cappedMinute}` : cappedHour;
}

/** Digits with at most one decimal point; a comma, or its Arabic sister, counts as one. */
export function normaliseDecimal(text: string): string {
  const [whole = "", ...rest] = withLatinDigits(text)
    .replace(/[,٫]/g, ".")
    .replace(/[^\d.]/g, "")
    .split(".");
  return rest.length > 0 ? `${whole}.${rest.join("")}` : whole;
}

export function normaliseTelephone(text: string): string {
  return withLatinDigits(text).replace(/[^\d+]/g, "");
}
