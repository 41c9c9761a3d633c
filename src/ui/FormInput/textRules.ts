/** Keeps a typed 24-hour time in the form "hh:mm" as far as it goes. */
export function normaliseTime(text: string): string {
  let digits = text.replace(/[^\d:]/g, "");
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

/** Digits with at most one decimal point; a comma counts as one. */
export function normaliseDecimal(text: string): string {
  const [whole = "", ...rest] = text
    .replace(/[^\d.,]/g, "")
    .replaceAll(",", ".")
    .split(".");
  return rest.length > 0 ? `${whole}.${rest.join("")}` : whole;
}

export function normaliseTelephone(text: string): string {
  return text.replace(/[^\d+]/g, "");
}
