import { AppRoute, battlePath } from "../../core/routes";

/** "Battle: 1234" reads "Battle". */
export function getCleanCtaText(action: string): string {
  return action.replace(/:.*/, "").trim();
}

export function endsSession(action: string): boolean {
  return /close session/i.test(action);
}

/** The page that a follow-up action leads to: the community, or the battle that it names. */
export function followUpPath(action: string): string | undefined {
  if (/^community page:/i.test(action)) return AppRoute.COMMUNITY;
  const battleId = action.split(":")[1]?.trim();
  return battleId && battlePath(battleId);
}
