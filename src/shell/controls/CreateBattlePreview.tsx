import { useEffect } from "react";
import { useSearchParams } from "react-router";
import { CreateBattlePage } from "../../battles/create/CreateBattlePage";
import { walletKeys } from "../../core/api/wallet/walletQueries";
import { queryClient } from "../../core/queryClient";

/** The client does not ask for the balance yet: `?balance=500` gives the payment step one. */
export function CreateBattlePreview() {
  const balance = useSearchParams()[0].get("balance");
  useEffect(() => {
    if (balance) queryClient.setQueryData(walletKeys.stats, { balance: Number(balance) });
  }, [balance]);
  return <CreateBattlePage />;
}
