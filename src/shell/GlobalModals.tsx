import { BattleErrorModal } from "./BattleErrorModal";

/** The modals that screens open through a store, one line each. */
export default function GlobalModals() {
  return <BattleErrorModal />;
}
