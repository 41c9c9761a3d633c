import type { Battle } from "../core/api/battles/types";

/** By what links, arena addresses and invitations name a battle. */
export function codeOf({ battle_code, id }: Pick<Battle, "battle_code" | "id">): string {
  return battle_code || id;
}
