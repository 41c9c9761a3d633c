import { useEffect } from "react";
import { useNavigate, useSearchParams } from "react-router";
import type { Battle } from "../../core/api/battles/types";
import { BattleErrorType, BattleState, toBattleErrorType } from "../../core/api/enums";
import { AppRoute } from "../../core/routes";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { withoutParameter } from "../../core/withoutParameter";

/**
 * Tells why a link did not lead to the battle, or that the battle will not take place.
 * Returns whether it has been cancelled: the user is then on the way to the lobby.
 */
export function useBattleErrorParam(battle: Battle | undefined): boolean {
  const navigate = useNavigate();
  const error = useSearchParams()[0].get("error");
  const isLoaded = battle !== undefined;
  const isCancelled = battle?.battle_state === BattleState.CANCELLED && battle.participants?.length === 1;

  useEffect(() => {
    if (!isLoaded) return;
    const { openBattleErrorModal, closeBattleFlowModal } = useBattleModalStore.getState();
    // The page must not stay in the history: going back would lead here and away again.
    const leave = () => {
      closeBattleFlowModal();
      void navigate(AppRoute.BATTLES, { replace: true });
    };
    if (error) {
      const type = toBattleErrorType(error);
      openBattleErrorModal(type);
      if (type === BattleErrorType.INVITATION_ALREADY_CANCELLED) leave();
    }
    if (isCancelled) {
      openBattleErrorModal(BattleErrorType.BATTLE_CANCELLED);
      leave();
    }
  }, [isLoaded, error, isCancelled, navigate]);
  return isCancelled;
}

/** Takes `pay` out of the address: a payment step that has no screen here. */
export function usePayParamCleanup(battle: Battle | undefined): void {
  const [parameters, setParameters] = useSearchParams();
  const mustClean = battle !== undefined && parameters.has("pay");

  useEffect(() => {
    if (!mustClean) return;
    setParameters(withoutParameter("pay"), { replace: true });
  }, [mustClean, setParameters]);
}
