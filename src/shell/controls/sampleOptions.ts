/**
 * Sample markets as select options; each label is also the value.
 */
export const MARKETS = ["Currencies", "Commodities", "Indices", "Crypto", "Shares"].map((label) => ({
  value: label,
  label,
}));
