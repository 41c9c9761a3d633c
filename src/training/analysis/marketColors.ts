/**
 * Picks colours for categories and biases, with grey for whatever is missing or unknown.
 * Categories match in any case, biases in capitals only.
 */
const GREY = "#6b7280";

const CATEGORY_COLORS = new Map([
  ["FOREX", "#3b82f6"],
  ["CRYPTO", "#f97316"],
  ["COMMODITIES", "#eab308"],
  ["INDICES", "#22c55e"],
]);

const BIAS_COLORS = new Map([
  ["BULLISH", "#22c55e"],
  ["BEARISH", "#ef4444"],
]);

export function categoryColor(category?: string | null): string {
  return CATEGORY_COLORS.get((category ?? "").toUpperCase()) ?? GREY;
}

export function biasColor(bias?: string | null): string {
  return BIAS_COLORS.get(bias ?? "") ?? GREY;
}
