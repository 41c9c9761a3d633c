import { LeavingAppModal } from "../account/prompts/LeavingAppModal";
import { NotificationPermissionModal } from "../account/prompts/NotificationPermissionModal";
import { BattleErrorModal } from "./BattleErrorModal";

/** The modals that screens open through a store, one line each. */
export default function GlobalModals() {
  return (
    <>
      <BattleErrorModal />
      <LeavingAppModal />
      <NotificationPermissionModal />
    </>
  );
}
