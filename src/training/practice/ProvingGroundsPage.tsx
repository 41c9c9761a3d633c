export function ProvingGroundsPage() {
  return null;
}
