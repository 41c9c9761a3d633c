/*
 * Supplies the join and open actions that the start page's battle parts share. Both end on the
 * battle's own page; joining may first open the battle flow modal.
 */
import { useNavigate } from "react-router";
import type { Battle } from "../../core/api/battles/types";
import { battlePath } from "../../core/routes";
import { useSessionStore } from "../../core/session/sessionStore";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { codeOf } from "../codeOf";
import { battleFlags } from "../detail/battleFlags";

export interface WelcomeHandlers {
  /**
   * Settles after the navigation has been started, so a caller can await it.
   */
  onJoin: (battle: Battle) => Promise<void>;
  onOpen: (battle: Battle) => void;
}

export function useWelcomeHandlers(): WelcomeHandlers {
  const navigate = useNavigate();
  // Undefined when there is no user in the session; battleFlags gets it as it is.
  const userId = useSessionStore(({ user }) => user?.userId);
  const open = async (battle: Battle) => navigate(battlePath(codeOf(battle)));

  return {
    onOpen: (battle) => void open(battle),
    async onJoin(battle) {
      // The modal is skipped just when the battle is active and the user is in it. An upcoming
      // battle opens it even for someone who has joined.
      const { isActive, isJoined } = battleFlags(battle, userId);
      if (!isActive || !isJoined) {
        // Reads the store at the moment of the click, so the hook does not subscribe to it. The
        // page is opened right afterwards, so going to the battle from the modal just has to close
        // it.
        const { openBattleFlowModal, closeBattleFlowModal } = useBattleModalStore.getState();
        openBattleFlowModal(codeOf(battle), { onGoToBattle: closeBattleFlowModal });
      }
      // Also to join: the battle's own page says what one joins.
      await open(battle);
    },
  };
}
