import { lobbyGrandPrize } from "../../core/api/battles/grandPrize";
import type { Battle } from "../../core/api/battles/types";

const SHOWN = 3;

/** The battle that leads the dashboard: the largest prize, the earliest of equal ones. */
export function heroBattle(open: Battle[], mine: Battle[]): Battle | undefined {
  const [first, ...others] = open.length > 0 ? open : mine;
  if (!first) return undefined;
  const prize = (battle: Battle) => battle.prize_amount ?? 0;
  return others.reduce((best, battle) => (prize(battle) > prize(best) ? battle : best), first);
}

/** The user's own battles first, then open ones that are not already on the page. */
export function upcomingBattles(mine: Battle[], open: Battle[], hero: Battle | undefined): Battle[] {
  return fillUp(
    mine,
    open.filter(({ id }) => id !== hero?.id),
  );
}

/** The user's running battles first, then those with the largest prizes. */
export function activeBattles(mine: Battle[], top: Battle[]): Battle[] {
  return fillUp(
    mine,
    top.toSorted((a, b) => lobbyGrandPrize(b) - lobbyGrandPrize(a)),
  );
}

function fillUp(first: Battle[], more: Battle[]): Battle[] {
  const others = more.filter(({ id }) => !first.some((battle) => battle.id === id));
  return [...first, ...others].slice(0, SHOWN);
}
