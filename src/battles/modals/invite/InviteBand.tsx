import { BattleMoment } from "../BattleMoment";
import "./InviteBand.css";

/** The golden head of the modals that bring others in. */
export function InviteBand() {
  return (
    <div className="invite-modal__band">
      <BattleMoment phase="before" />
    </div>
  );
}
