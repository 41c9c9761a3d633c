export function BattlesHistoryPage() {
  return null;
}
