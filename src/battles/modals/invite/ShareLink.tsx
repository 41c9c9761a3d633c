/*
 * Shows a link under a hint, with a copy button and buttons for sharing. Copying takes the URL
 * alone, whereas sharing also gets the text. The general share button appears only where canShare
 * allows it; the others come from the NETWORKS list, so an entry added there turns up here too.
 */
import { Share2 } from "lucide-react";
import { useTranslation } from "react-i18next";
import { canShare, shareContent } from "../../../core/platform/share";
import { shareToNetwork } from "../../../core/platform/shareToNetwork";
import { Button } from "../../../ui/Button/Button";
import { CopyButton } from "../../../ui/CopyButton/CopyButton";
import { IconButton } from "../../../ui/IconButton/IconButton";
import { NETWORKS } from "../../../ui/networks/networks";
import "./ShareLink.css";

interface ShareLinkProps {
  hint: string;
  url: string;
  /**
   * Goes along with the link when it is shared; empty where the caller has nothing to add.
   */
  text: string;
}

/** A link with every way to pass it on. */
export function ShareLink({ hint, url, text }: ShareLinkProps) {
  const { t } = useTranslation();
  // Used twice: as the label of the share button and as the dialog title handed to shareContent.
  const shareLabel = t("battleDetail.action.share");
  return (
    <>
      <p>{hint}</p>
      <div className="share-link">
        <span title={url}>{url}</span>
        <CopyButton text={url} />
      </div>
      <div className="divider">{t("auth.or")}</div>
      <h3>{t("createBattle.shareInSocial")}</h3>
      <div className="share-link__networks">
        {canShare() && (
          <Button
            variant="quiet"
            size="lg"
            icon={<Share2 className="icon" />}
            onPress={() => void shareContent({ text, url, dialogTitle: shareLabel })}
          >
            {shareLabel}
          </Button>
        )}
        {NETWORKS.map(({ network, name, icon }) => (
          <IconButton key={network} label={name} onPress={() => shareToNetwork(network, url, text)}>
            {icon}
          </IconButton>
        ))}
      </div>
    </>
  );
}
