import { CircleCheck } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { useAuth } from "../../../core/session/AuthProvider";
import { battleShareUrl } from "../../../core/shareLinks";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { InviteForm } from "./InviteForm";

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
  const [isSent, setSent] = useState(false);

  function confirm() {
    setSent(true);
    // Otherwise the next press would invite them again.
    onCandidatesChange([]);
  }

  if (isSent) return <InvitationsSent onClose={onClose} />;
  return (
    <InviteForm
      battleId={battleId}
      link={battleShareUrl(battleId)}
      shareText={username ? t("createBattle.shareText", { username }) : ""}
      disabled={disabled}
      candidates={candidates}
      onCandidatesChange={onCandidatesChange}
      onSent={confirm}
    />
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
