import { parsePhoneNumberFromString } from "libphonenumber-js/min";
import { withLatinDigits } from "../../core/format/digits";
import { DIAL_COUNTRIES, type DialCountry, findDialCountry } from "./countries";

export interface PhoneEntry {
  country: DialCountry;
  /** The digits after the country's dialling code. */
  national: string;
}

/** Splits a full number for editing. `current` is kept where several countries share the dialling code. */
export function readPhoneNumber(value: string, current: DialCountry): PhoneEntry {
  const parsed = parsePhoneNumberFromString(value);
  const number = parsed?.number ?? value.replace(/[^\d+]/g, "");
  // The parser's country need not fit: some have several area codes, of which the table knows one.
  const country = [findDialCountry(parsed?.country), current, ...DIAL_COUNTRIES].find(
    (candidate) => candidate && number.startsWith(candidate.dialCode),
  );
  return country
    ? { country, national: number.slice(country.dialCode.length) }
    : { country: current, national: number.replace("+", "") };
}

/** A number that brings its country along, as people copy it: "+49 1512 3456789", "0049…" or "Tel. (+49)…". */
export function readFullNumber(text: string, current: DialCountry): PhoneEntry | null {
  // Chats and address books put an invisible direction mark before it.
  const number = withLatinDigits(text)
    .replace(/^[^\d+]+/, "")
    .replace(/^00/, "+");
  return number.startsWith("+") && isPhoneNumber(number) ? readPhoneNumber(number, current) : null;
}

/** The full number of an entry and whether it can be called. */
export function writePhoneNumber({ country, national }: PhoneEntry): { number: string; isValid: boolean } {
  const number = country.dialCode + national;
  const parsed = parsePhoneNumberFromString(number);
  // People type the zero that only calls within a country begin with; the parser drops it.
  return parsed?.isValid() ? { number: parsed.number, isValid: true } : { number, isValid: false };
}

/** Whether a full number can be called. */
export function isPhoneNumber(number: string): boolean {
  return parsePhoneNumberFromString(number)?.isValid() ?? false;
}
