/*
 * Shows two modals in turn: the form that invites others, then a confirmation. The parent decides
 * when the form is open, while the confirmation depends on areSent, kept here. When the form
 * reports what it sent, the first modal is closed through the parent and the second opens under
 * the same title and band. The candidates and the invitation request are held here and not in the
 * form, so they don't depend on the modal's content staying mounted.
 */
import { CircleCheck } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useInviteUsers } from "../../core/api/battles/battleQueries";
import type { Battle, InviteCandidate } from "../../core/api/battles/types";
import { battleShareUrl } from "../../core/shareLinks";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { Outcome } from "../../ui/Outcome/Outcome";
import { codeOf } from "../codeOf";
import { InviteBand } from "../modals/invite/InviteBand";
import { InviteForm } from "../modals/invite/InviteForm";

interface BattleInviteDialogProps {
  isOpen: boolean;
  battle: Battle;
  onClose: () => void;
}

/** Brings others into the new battle, then says that the invitations are out. */
export function BattleInviteDialog({ isOpen, battle, onClose }: BattleInviteDialogProps) {
  const { t } = useTranslation();
  // Whoever was chosen still is when the dialog opens again.
  const [candidates, setCandidates] = useState<InviteCandidate[]>([]);
  const invitation = useInviteUsers(battle.id);
  // Separate from isOpen, which the parent has already set to false when the confirmation shows.
  const [areSent, setSent] = useState(false);
  const frame = { title: t("createBattle.inviteQuellors"), SubHeader: <InviteBand /> };
  return (
    <>
      <ModalWrapper {...frame} isOpen={isOpen} onDismiss={onClose} modalName="invite-modal">
        <InviteForm
          battleId={battle.id}
          link={battleShareUrl(codeOf(battle))}
          candidates={candidates}
          onCandidatesChange={setCandidates}
          invitation={invitation}
          onSent={(invited) => {
            // Removes only those who were invited; others stay chosen. The match is by object
            // identity, so the form must hand back the same objects that it got as candidates, not
            // copies.
            setCandidates((chosen) => chosen.filter((candidate) => !invited.includes(candidate)));
            onClose();
            setSent(true);
          }}
        />
      </ModalWrapper>
      <ModalWrapper
        {...frame}
        isOpen={areSent}
        onDismiss={() => setSent(false)}
        modalName="invite-modal compact"
      >
        <Outcome icon={<CircleCheck />} title={t("createBattle.dialogSuccessTitle")}>
          <p>{t("createBattle.dialogSuccessText")}</p>
          <ActionButton onPress={() => setSent(false)}>{t("common.ok")}</ActionButton>
        </Outcome>
      </ModalWrapper>
    </>
  );
}
