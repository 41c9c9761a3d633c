import { useEffect } from "react";
import { useSearchParams } from "react-router";
import { walletKeys } from "../../core/api/wallet/walletQueries";
import { queryClient } from "../../core/queryClient";

/** The client does not ask for the balance yet: `?balance=500` in the address gives the screens one. */
export function useBalanceParam() {
  const balance = useSearchParams()[0].get("balance");
  useEffect(() => {
    if (balance) queryClient.setQueryData(walletKeys.stats, { balance: Number(balance) });
  }, [balance]);
}
