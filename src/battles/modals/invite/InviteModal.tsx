/*
 * Invites others to the battle named by the store's invite modal state. The chosen candidates, the
 * invitation mutation and the mark of a sent invitation live here, above the keyed content, so
 * they survive its remounting. Once an invitation succeeds, tellSent takes the invited out of the
 * choice and then either switches the form to its success view or shows a toast.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useInviteUsers } from "../../../core/api/battles/battleQueries";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { showToast } from "../../../core/stores/toastStore";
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
  const battleId = opened.battleId ?? "";
  const invitation = useInviteUsers(battleId);
  // The key of the opening whose invitation went out. An opening with another key shows the form
  // again without any reset.
  const [sentIn, setSentIn] = useState<number>();

  // Filters the latest choice, not the list that was sent: with A and B sent and C added
  // meanwhile, C stays chosen.
  function tellSent(invited: InviteCandidate[]) {
    // Otherwise the next press would invite them again.
    setCandidates((chosen) => chosen.filter((candidate) => !invited.includes(candidate)));
    // The state is read at this moment, because the modal may have closed or moved on to another
    // battle while the request ran.
    if (useBattleModalStore.getState().inviteModal === opened) setSentIn(key);
    else
      showToast({ header: t("createBattle.inviteQuellors"), message: t("createBattle.dialogSuccessTitle") });
  }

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
        battleId={battleId}
        disabled={opened.disabled}
        candidates={candidates}
        onCandidatesChange={setCandidates}
        invitation={invitation}
        onSent={tellSent}
        isSent={sentIn === key}
        onClose={close}
      />
    </ModalWrapper>
  );
}
