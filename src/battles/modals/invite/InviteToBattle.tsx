/*
 * Shows the invite form or, once isSent is true, the confirmation in its place. It adds the
 * battle's share link and text to the form's props, which otherwise pass straight through. Without
 * a username the share text stays empty.
 */
import { CircleCheck } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useAuth } from "../../../core/session/AuthProvider";
import { battleShareUrl } from "../../../core/shareLinks";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { InviteForm, type InviteFormProps } from "./InviteForm";

interface InviteToBattleProps extends Omit<InviteFormProps, "link" | "shareText"> {
  isSent: boolean;
  onClose: () => void;
}

export function InviteToBattle({ isSent, onClose, ...form }: InviteToBattleProps) {
  const { t } = useTranslation();
  const username = useAuth().user?.username;
  if (isSent) return <InvitationsSent onClose={onClose} />;
  return (
    <InviteForm
      {...form}
      link={battleShareUrl(form.battleId)}
      shareText={username ? t("createBattle.shareText", { username }) : ""}
    />
  );
}

function InvitationsSent({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const words = t("createBattle.dialogSuccessText").split(" ");
  // The last two words become the link: of five words, linkStart is 3 and the first three stay
  // plain text. A single word gives 0 and is all link.
  const linkStart = Math.max(0, words.length - 2);
  return (
    <Outcome icon={<CircleCheck />} title={t("createBattle.dialogSuccessTitle")}>
      <p>
        {words.slice(0, linkStart).join(" ")}{" "}
        <a
          href={window.location.href}
          onClick={(event) => {
            // The click only closes the modal; the browser must not follow the link to the page
            // already open.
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
