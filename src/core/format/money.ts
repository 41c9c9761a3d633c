/** An amount as it arrives: a number, a text with or without grouping commas, or nothing. */
export type Amount = number | string | null | undefined;

/** Reads the number an amount begins with; not-a-number when it begins with none. */
export function parseAmount(value: Amount): number {
  if (typeof value === "number") return value;
  return typeof value === "string" ? Number.parseFloat(value.replaceAll(",", "")) : Number.NaN;
}

interface CurrencyOptions {
  value: Amount;
  digits?: number;
  currency?: string;
  showCurrency?: boolean;
}

/** The amount in en-US form ("$1,234.50"), or an empty text when there is no amount. */
export function formatCurrency({
  value,
  digits = 2,
  currency = "USD",
  showCurrency = true,
}: CurrencyOptions): string {
  const amount = parseAmount(value);
  if (!Number.isFinite(amount)) return "";
  // "|| 0": the format would write a minus before -0.
  return numberFormat(digits, showCurrency ? currency : undefined).format(amount || 0);
}

// Building a number format costs far more than using one, and live figures use them on every tick.
const numberFormats = new Map<string, Intl.NumberFormat>();

function numberFormat(digits: number, currency?: string): Intl.NumberFormat {
  const key = `${digits} ${currency}`;
  let format = numberFormats.get(key);
  if (!format) {
    format = createNumberFormat(digits, currency);
    numberFormats.set(key, format);
  }
  return format;
}

function createNumberFormat(digits: number, currency?: string): Intl.NumberFormat {
  const fraction = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  try {
    return new Intl.NumberFormat("en-US", currency ? { ...fraction, style: "currency", currency } : fraction);
  } catch {
    // Currency codes and digit counts can come from server data; the figure matters more than its symbol.
    return new Intl.NumberFormat("en-US", { minimumFractionDigits: 2, maximumFractionDigits: 2 });
  }
}

/** The whole part, grouped, and the two decimals of an amount, for figures that set them apart. */
export function splitAmount(value: Amount): { intPart: string; decPart?: string } {
  const amount = value === undefined ? Number.NaN : Number(value);
  const [whole, decPart] = amount.toFixed(2).split(".");
  return { intPart: Number(whole).toLocaleString("en-US"), decPart };
}
