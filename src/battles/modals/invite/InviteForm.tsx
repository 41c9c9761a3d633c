import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useBattleParticipants, type useInviteUsers } from "../../../core/api/battles/battleQueries";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { describeError } from "../../../core/describeError";
import { Button } from "../../../ui/Button/Button";
import { InviteUsersMultiSelect } from "./InviteUsersMultiSelect";
import { ShareLink } from "./ShareLink";
import "./InviteBand.css";

export interface InviteFormProps {
  battleId: string | number;
  link: string;
  /** Goes with the link. */
  shareText?: string;
  /** The battle takes no more invitations; its link can still be shared. */
  disabled?: boolean;
  candidates: InviteCandidate[];
  onCandidatesChange: (candidates: InviteCandidate[]) => void;
  /** Belongs to the modal, so that its answer also reaches who has closed the form. */
  invitation: ReturnType<typeof useInviteUsers>;
  onSent: (invited: InviteCandidate[]) => void;
}

/** Both ways into a battle for others: an invitation, and the battle's link. */
export function InviteForm({
  battleId,
  link,
  shareText = "",
  disabled = false,
  candidates,
  onCandidatesChange,
  invitation,
  onSent,
}: InviteFormProps) {
  const { t } = useTranslation();
  const { data: participants } = useBattleParticipants(battleId);
  const { mutateAsync: invite, isPending, isError } = invitation;
  const [isEdited, setEdited] = useState(false);

  function send() {
    if (candidates.length === 0) return;
    setEdited(false);
    // Its answer also reaches who has gone on to another battle's form.
    invite(candidates).then(
      () => onSent(candidates),
      (error) => console.error("Error occurred while inviting users", describeError(error)),
    );
  }

  return (
    <>
      <p>{t("createBattle.dialogInviteTitle")}</p>
      <div className="invite-modal__who">
        <InviteUsersMultiSelect
          value={candidates}
          onChange={(chosen) => {
            setEdited(true);
            onCandidatesChange(chosen);
          }}
          disabled={disabled}
          battleParticipants={participants}
          error={isError && !isEdited ? t("createBattle.dialogInvitesFailed") : ""}
        />
        <Button size="lg" disabled={disabled} pending={isPending} onPress={send}>
          {t("common.invite")}
        </Button>
      </div>
      <ShareLink hint={t("createBattle.copyTheLink")} url={link} text={shareText} />
    </>
  );
}
