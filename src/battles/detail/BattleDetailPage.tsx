export function BattleDetailPage() {
  return null;
}
