/*
 * Keeps the state of the battle modals in one store, each under a key of its own, so several can
 * be open at once. An open action replaces its modal's whole entry, and a close action puts back
 * the entry from CLOSED, so nothing from an earlier battle remains. The end of the session closes
 * them all.
 */
import { create } from "zustand";
import { BattleErrorType } from "../api/enums";
import { onSessionEnd } from "../session/sessionEnd";

type BattleId = string | number;

interface BattleFlowOptions {
  initialStep?: string;
  onGoToBattle?: () => void;
}

interface DisputeFields {
  battleId: BattleId | null;
  battleCode?: string;
  battleLink?: string;
  userId?: string | number;
  userEmail?: string;
  quellorName?: string;
}

interface BattleModals {
  battleParticipantsModal: { isShow: boolean; battleId: BattleId | null };
  inviteModal: { isShow: boolean; disabled: boolean; battleId: BattleId | null };
  potentialRewardsModal: { isShow: boolean; battleId: BattleId | null };
  /**
   * The intersection makes initialStep required here, although it is optional in the options a
   * caller passes.
   */
  battleFlowModal: { isShow: boolean; battleId: BattleId | null; initialStep: string } & BattleFlowOptions;
  disputeModal: { isShow: boolean } & DisputeFields;
  battleErrorModal: { isShow: boolean; errorType: BattleErrorType };
  battleRulesModal: { isShow: boolean; battleId: BattleId | null };
}

interface BattleModalActions {
  openBattleParticipantsModal: (battleId: BattleId) => void;
  closeBattleParticipantsModal: () => void;
  openInviteModal: (battleId: BattleId, disabled: boolean) => void;
  closeInviteModal: () => void;
  openPotentialRewardsModal: (battleId: BattleId) => void;
  closePotentialRewardsModal: () => void;
  openBattleFlowModal: (battleId: BattleId, options?: BattleFlowOptions) => void;
  closeBattleFlowModal: () => void;
  openDisputeModal: (fields: DisputeFields) => void;
  closeDisputeModal: () => void;
  openBattleErrorModal: (errorType: BattleErrorType) => void;
  closeBattleErrorModal: () => void;
  openBattleRulesModal: (battleId: BattleId) => void;
  closeBattleRulesModal: () => void;
}

/**
 * Serves as the initial state, as the source for each close action and as the reset at the
 * session's end. A new modal needs its entry here; the type demands one.
 */
const CLOSED: BattleModals = {
  battleParticipantsModal: { isShow: false, battleId: null },
  inviteModal: { isShow: false, disabled: true, battleId: null },
  potentialRewardsModal: { isShow: false, battleId: null },
  battleFlowModal: { isShow: false, battleId: null, initialStep: "join" },
  disputeModal: { isShow: false, battleId: null },
  battleErrorModal: { isShow: false, errorType: BattleErrorType.UNKNOWN_ERROR },
  battleRulesModal: { isShow: false, battleId: null },
};

/** Which battle modal is open, and for which battle. The shell shows them on every page. */
export const useBattleModalStore = create<BattleModals & BattleModalActions>()((set) => {
  // The store merges only at the top level, so the modal's entry is replaced as a whole: optional
  // fields such as onGoToBattle or battleCode disappear with it.
  const close = (modal: keyof BattleModals) => () => set({ [modal]: CLOSED[modal] });
  return {
    ...CLOSED,
    openBattleParticipantsModal: (battleId) => set({ battleParticipantsModal: { isShow: true, battleId } }),
    closeBattleParticipantsModal: close("battleParticipantsModal"),
    openInviteModal: (battleId, disabled) => set({ inviteModal: { isShow: true, disabled, battleId } }),
    closeInviteModal: close("inviteModal"),
    openPotentialRewardsModal: (battleId) => set({ potentialRewardsModal: { isShow: true, battleId } }),
    closePotentialRewardsModal: close("potentialRewardsModal"),
    // The options are spread first, so they can't override isShow or battleId. The step is set
    // last because an explicit undefined in the options would otherwise remove the default: both
    // no options and { initialStep: undefined } give "join".
    openBattleFlowModal: (battleId, options) =>
      set({
        battleFlowModal: { ...options, isShow: true, battleId, initialStep: options?.initialStep ?? "join" },
      }),
    closeBattleFlowModal: close("battleFlowModal"),
    // Here isShow comes last for the same reason: whatever object is passed, the modal opens.
    openDisputeModal: (fields) => set({ disputeModal: { ...fields, isShow: true } }),
    closeDisputeModal: close("disputeModal"),
    openBattleErrorModal: (errorType) => set({ battleErrorModal: { isShow: true, errorType } }),
    closeBattleErrorModal: close("battleErrorModal"),
    openBattleRulesModal: (battleId) => set({ battleRulesModal: { isShow: true, battleId } }),
    closeBattleRulesModal: close("battleRulesModal"),
  };
});

// setState merges, so the actions survive although CLOSED holds only the modals' entries.
onSessionEnd(() => useBattleModalStore.setState(CLOSED));
