/**
 * An instrument's sign, faint on its posts. Names are free texts; where one fits
 * several keys, the first of them counts.
 */
const INSTRUMENT_ICONS: Record<string, string> = {
  EURUSD: "€/$",
  GBPUSD: "£/$",
  USDJPY: "$/¥",
  AUDUSD: "A$",
  NZDUSD: "NZ$",
  USDCAD: "C$",
  USDCHF: "$/Fr",
  BTCUSD: "Btc",
  ETHUSD: "Eth",
  XAUUSD: "Au",
  XAGUSD: "Ag",
  OIL: "Oil",
  USOIL: "Oil",
  CRUDEOIL: "Oil",
  NAS100: "Ndq",
  NASDAQ: "Ndq",
  SPX500: "S&P",
  SP500: "S&P",
  DJ30: "Dow",
  DOWJONES: "Dow",
  DAX: "Dax",
  GER40: "Dax",
  FTSE: "Ftse",
  UK100: "Ftse",
  NIKKEI: "Nk",
  JP225: "Nk",
};

/**
 * Borrows signs from the table above, so each category shows its best-known instrument.
 */
const CATEGORY_FALLBACK_ICONS: Record<string, string | undefined> = {
  FOREX: INSTRUMENT_ICONS.EURUSD,
  CRYPTO: INSTRUMENT_ICONS.BTCUSD,
  COMMODITIES: INSTRUMENT_ICONS.XAUUSD,
  INDICES: INSTRUMENT_ICONS.SPX500,
};

export function instrumentIcon(name?: string | null, category?: string | null): string | undefined {
  // "EUR/USD" and "eurusd" both become "EURUSD".
  const key = (name ?? "").toUpperCase().replace(/[^A-Z0-9]/g, "");
  // Looks both ways: "WTICRUDEOIL" contains "OIL", and "BTC" lies within "BTCUSD". An empty key
  // must be ruled out, as every string contains it and EURUSD would match.
  const similar = Object.keys(INSTRUMENT_ICONS).find(
    (known) => key && (key.includes(known) || known.includes(key)),
  );
  // An exact key wins over a similar one, and the category counts last.
  return (
    INSTRUMENT_ICONS[key] ??
    (similar && INSTRUMENT_ICONS[similar]) ??
    CATEGORY_FALLBACK_ICONS[(category ?? "").toUpperCase()]
  );
}
