/*
 * Reads the dispute state and its close action from the battle modal store and shows the dispute
 * form in a dark modal. Visibility follows the live state, while the form is about the value that
 * useOpening hands back. A changed key makes React mount the form afresh.
 */
import { useTranslation } from "react-i18next";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { BattleMoment } from "../BattleMoment";
import { useOpening } from "../useOpening";
import { Dispute } from "./Dispute";

/** Contests the results of a battle that is over. */
export function DisputeModal() {
  const { t } = useTranslation();
  const state = useBattleModalStore(({ disputeModal }) => disputeModal);
  const close = useBattleModalStore(({ closeDisputeModal }) => closeDisputeModal);
  const { key, opened } = useOpening(state);
  return (
    <ModalWrapper
      isOpen={state.isShow}
      onDismiss={close}
      title={t("dispute.title")}
      modalName="dispute-modal"
      forceTheme="dark"
      SubHeader={<BattleMoment phase="after" />}
    >
      <Dispute key={key} about={opened} onClose={close} />
    </ModalWrapper>
  );
}
