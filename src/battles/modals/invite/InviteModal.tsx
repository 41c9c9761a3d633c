import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { useOpening } from "../useOpening";
import { InviteBand } from "./InviteBand";
import { InviteToBattle } from "./InviteToBattle";

export function InviteModal() {
  const { t } = useTranslation();
  const state = useBattleModalStore(({ inviteModal }) => inviteModal);
  const close = useBattleModalStore(({ closeInviteModal }) => closeInviteModal);
  const { key, opened } = useOpening(state);
  // Whoever was chosen still is when the modal opens again.
  const [candidates, setCandidates] = useState<InviteCandidate[]>([]);
  return (
    <ModalWrapper
      isOpen={state.isShow}
      onDismiss={close}
      title={t("createBattle.inviteQuellors")}
      modalName="invite-modal"
      SubHeader={<InviteBand />}
    >
      <InviteToBattle
        key={key}
        battleId={opened.battleId ?? ""}
        disabled={opened.disabled}
        candidates={candidates}
        onCandidatesChange={setCandidates}
        onClose={close}
      />
    </ModalWrapper>
  );
}
