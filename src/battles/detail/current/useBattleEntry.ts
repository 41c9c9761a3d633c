/*
 * Gives a battle's page its ways in, to the arena and to the join flow, and remembers whether the
 * arena was opened. Both stop quietly when no username comes back.
 */
import { useState } from "react";
import { useEnsureUserName } from "../../../core/api/account/usernameQueries";
import type { Battle } from "../../../core/api/battles/types";
import { openArenaPath } from "../../../core/arena/openArenaPath";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { codeOf } from "../../codeOf";
import type { BattleFlags } from "../battleFlags";

/** The ways into a battle. Each begins with a username, which the others will see. None fails. */
export function useBattleEntry(battle: Battle, { isActive, isLateJoin }: BattleFlags) {
  const { ensureUserName } = useEnsureUserName();
  const [isArenaOpened, setArenaOpened] = useState(false);

  async function goToArena() {
    if (!(await ensureUserName())) return;
    setArenaOpened(true);
    // Not waited for: the preview has already switched by the line above.
    void openArenaPath(`/arena/${codeOf(battle)}`);
  }

  async function join() {
    // A running battle without late join stops here, even after the username was given; one that
    // has not started goes on.
    if (!(await ensureUserName()) || (isActive && !isLateJoin)) return;
    const { openBattleFlowModal, closeBattleFlowModal } = useBattleModalStore.getState();
    openBattleFlowModal(battle.id, { initialStep: "join", onGoToBattle: closeBattleFlowModal });
  }

  return { goToArena, join, isArenaOpened, showPreview: () => setArenaOpened(false) };
}

export type BattleEntry = ReturnType<typeof useBattleEntry>;
