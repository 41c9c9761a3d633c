export function MarketAnalysisPage() {
  return null;
}
