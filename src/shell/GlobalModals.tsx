import { LeavingAppModal } from "../account/prompts/LeavingAppModal";
import { NameRequiredModal } from "../account/prompts/NameRequiredModal";
import { NotificationPermissionModal } from "../account/prompts/NotificationPermissionModal";
import { UsernameModal } from "../account/prompts/UsernameModal";
import { Queries } from "../core/Queries";
import { BattleErrorModal } from "./BattleErrorModal";

/** The modals that screens open through a store, one line each. */
export default function GlobalModals() {
  return (
    <Queries>
      <BattleErrorModal />
      <LeavingAppModal />
      <NotificationPermissionModal />
      <UsernameModal />
      <NameRequiredModal />
    </Queries>
  );
}
