/*
 * Renders the battle creation page after calling the balance hook.
 */
import { CreateBattlePage } from "../../battles/create/CreateBattlePage";
import { useBalanceParam } from "./useBalanceParam";

export function CreateBattlePreview() {
  useBalanceParam();
  return <CreateBattlePage />;
}
