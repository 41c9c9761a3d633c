/*
 * Holds the state of the deposit and withdrawal modals and a flag that signals a refetch. A
 * deposit takes two steps: `openDepositModal` shows the modal as loading, and `setDepositUrl` adds
 * the address and ends the loading. Closing either modal restores its part of `CLOSED` and leaves
 * the other alone.
 */
import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

interface WalletModals {
  withdrawalModal: { isShow: boolean; amount: number | null };
  depositModal: {
    isShow: boolean;
    /** The payment provider's page; none until the back end has answered. */
    redirectUrl: string | null;
    isLoading: boolean;
    fromBattleContext: boolean;
    suggestedAmount: number | null;
  };
  /** Every flip makes the wallet history fetch again. */
  refetch: boolean;
}

interface WalletModalActions {
  openWithdrawalModal: (amount: number) => void;
  closeWithdrawalModal: () => void;
  openDepositModal: (fromBattleContext?: boolean, suggestedAmount?: number) => void;
  setDepositUrl: (redirectUrl: string) => void;
  closeDepositModal: () => void;
  toggleRefetch: () => void;
}

const CLOSED: WalletModals = {
  withdrawalModal: { isShow: false, amount: null },
  depositModal: {
    isShow: false,
    redirectUrl: null,
    isLoading: false,
    fromBattleContext: false,
    suggestedAmount: null,
  },
  refetch: false,
};

/** How any screen asks for the deposit and the withdrawal modal. */
export const useWalletModalStore = create<WalletModals & WalletModalActions>()((set) => ({
  ...CLOSED,
  openWithdrawalModal: (amount) => set({ withdrawalModal: { isShow: true, amount } }),
  closeWithdrawalModal: () => set({ withdrawalModal: CLOSED.withdrawalModal }),
  // Starts from a full object, so an address from an earlier deposit is gone before the new one
  // arrives. A missing amount becomes null, while 0 stays 0.
  openDepositModal: (fromBattleContext = false, suggestedAmount) =>
    set({
      depositModal: {
        isShow: true,
        redirectUrl: null,
        isLoading: true,
        fromBattleContext,
        suggestedAmount: suggestedAmount ?? null,
      },
    }),
  // Spreads the current modal to keep what it was opened with: after `openDepositModal(true, 50)`
  // the context is still true and the amount still 50.
  setDepositUrl: (redirectUrl) =>
    set(({ depositModal }) => ({
      depositModal: { ...depositModal, isShow: true, redirectUrl, isLoading: false },
    })),
  closeDepositModal: () => set({ depositModal: CLOSED.depositModal }),
  toggleRefetch: () => set(({ refetch }) => ({ refetch: !refetch })),
}));

// `refetch` returns to false as well, which is itself a flip if it was true.
onSessionEnd(() => useWalletModalStore.setState(CLOSED));
