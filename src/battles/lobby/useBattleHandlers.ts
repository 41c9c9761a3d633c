/*
 * Supplies what happens when a user joins a battle, opens it or asks for its traders. Joining
 * leads to the arena, to a join followed by the arena, or to the battle's own page, depending on
 * the battle's state and the user's part in it.
 */
import { useNavigate } from "react-router";
import { useEnsureUserName } from "../../core/api/account/usernameQueries";
import { PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import { useJoinBattle } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { BattleStatus } from "../../core/api/enums";
import { openArenaPath } from "../../core/arena/openArenaPath";
import { battlePath } from "../../core/routes";
import { useSessionStore } from "../../core/session/sessionStore";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import type { BattleHandlers } from "../card/battleHandlers";
import { codeOf } from "../codeOf";
import { battleFlags } from "../detail/battleFlags";

export function useBattleHandlers(): BattleHandlers {
  const navigate = useNavigate();
  const userId = useSessionStore(({ user }) => user?.userId);
  const { ensureUserName } = useEnsureUserName();
  const { mutateAsync: joinBattle } = useJoinBattle();

  const arenaOf = (battle: Battle) => `/arena/${codeOf(battle)}`;

  // The battle's own join_status is looked at first; battleFlags decides with the session's user
  // id only where that does not already say yes.
  function takesPart(battle: Battle): boolean {
    const { join_status } = battle;
    return join_status === "JOINED" || join_status === "CREATOR" || battleFlags(battle, userId).isJoined;
  }

  async function onJoin(battle: Battle): Promise<void> {
    // Comes before every branch: without a user name nothing is joined or opened.
    if (!(await ensureUserName())) return;
    if (battle.battle_status === BattleStatus.ACTIVE && takesPart(battle)) {
      await openArenaPath(arenaOf(battle));
    } else if (battle.name === PRACTICE_BATTLE_NAME && battle.is_free_battle) {
      // openArenaPath gets a promise and is called before the join has answered. The path exists
      // only once the join succeeds; a failed join rejects the promise instead.
      await openArenaPath(joinBattle({ battleId: battle.id }).then(() => arenaOf(battle)));
    } else {
      // Its own page says how to take part.
      await navigate(battlePath(battle.id));
    }
  }

  return {
    onJoin,
    onOpen: (battle) => void navigate(battlePath(codeOf(battle))),
    // Reads the store at the moment of the call, so the hook does not subscribe to the modal's
    // state.
    onShowTraders: ({ id }) => useBattleModalStore.getState().openBattleParticipantsModal(id),
  };
}
