import { CircleCheck } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useBattleParticipants, useInviteUsers } from "../../../core/api/battles/battleQueries";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { describeError } from "../../../core/describeError";
import { useAuth } from "../../../core/session/AuthProvider";
import { battleShareUrl } from "../../../core/shareLinks";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { Button } from "../../../ui/Button/Button";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { InviteUsersMultiSelect } from "./InviteUsersMultiSelect";
import { ShareLink } from "./ShareLink";

interface InviteToBattleProps {
  battleId: string | number;
  /** The battle takes no more invitations; its link can still be shared. */
  disabled: boolean;
  candidates: InviteCandidate[];
  onCandidatesChange: (candidates: InviteCandidate[]) => void;
  onClose: () => void;
}

export function InviteToBattle({
  battleId,
  disabled,
  candidates,
  onCandidatesChange,
  onClose,
}: InviteToBattleProps) {
  const { t } = useTranslation();
  const username = useAuth().user?.username;
  const { data: participants } = useBattleParticipants(battleId);
  const { mutate: invite, isPending, isSuccess, isError } = useInviteUsers(battleId);
  const [isEdited, setEdited] = useState(false);

  if (isSuccess) return <InvitationsSent onClose={onClose} />;

  function send() {
    if (candidates.length === 0) return;
    setEdited(false);
    invite(candidates, {
      onError: (error) => console.error("Error occurred while inviting users", describeError(error)),
    });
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
      <ShareLink
        hint={t("createBattle.copyTheLink")}
        url={battleShareUrl(battleId)}
        text={username ? t("createBattle.shareText", { username }) : ""}
      />
    </>
  );
}

function InvitationsSent({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const words = t("createBattle.dialogSuccessText").split(" ");
  const linkStart = Math.max(0, words.length - 2);
  return (
    <Outcome icon={<CircleCheck />} title={t("createBattle.dialogSuccessTitle")}>
      <p>
        {words.slice(0, linkStart).join(" ")}{" "}
        <a
          href={window.location.href}
          onClick={(event) => {
            event.preventDefault();
            onClose();
          }}
        >
          {words.slice(linkStart).join(" ")}
        </a>
      </p>
      <ActionButton onPress={onClose}>{t("common.ok")}</ActionButton>
    </Outcome>
  );
}
