import { useNavigate } from "react-router";
import { useFirstDeposit, useWalletStats } from "./api/wallet/walletQueries";
import { AppRoute } from "./routes";
import { usePopupStore } from "./stores/popupStore";
import { useWalletModalStore } from "./stores/walletModalStore";

/** What a deposit button does: those who have never had a balance see the battles first. */
export function useDeposit(): () => void {
  const navigate = useNavigate();
  const { isFirstDeposit } = useFirstDeposit();
  const balance = useWalletStats().stats?.balance ?? 0;
  return () => {
    if (isFirstDeposit && balance === 0) {
      void navigate(AppRoute.BATTLES);
      usePopupStore.getState().openPopup();
    } else useWalletModalStore.getState().openDepositModal();
  };
}
