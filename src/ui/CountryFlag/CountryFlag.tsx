import { COUNTRY_CODE_BY_NAME } from "../PhoneInput/countries";
import { Flag, flagUrl } from "./Flag";

interface CountryFlagProps {
  /** The English name in a user's record. */
  countryName?: string | null;
  className?: string;
}

/** The flag beside a user's name; nothing for a country that has none here. */
export function CountryFlag({ countryName, className }: CountryFlagProps) {
  const code = COUNTRY_CODE_BY_NAME.get(countryName ?? "");
  return code && flagUrl(code) ? <Flag code={code} alt={countryName ?? ""} className={className} /> : null;
}
