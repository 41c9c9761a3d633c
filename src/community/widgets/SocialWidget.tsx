/*
 * Shows a button for each network in a fixed list, and a further one below that opens the same
 * Discord address as the first. Addresses come from the settings, and openExternalUrl opens them.
 */
import { useTranslation } from "react-i18next";
import { openExternalUrl } from "../../core/platform/browser";
import { SOCIAL_LINKS } from "../../settings";
import { Button } from "../../ui/Button/Button";
import { NetworkIcon } from "./NetworkIcon";
import "../CommunityHubPage.css";
import "./SocialWidget.css";

/**
 * The order here is the order on screen. "as const" keeps the exact names, which index
 * SOCIAL_LINKS and complete the translation key, such as community.social.x.
 */
const NETWORKS = ["discord", "tiktok", "instagram", "x", "facebook", "youtube"] as const;

/** The service's own pages on the networks. */
export function SocialWidget() {
  const { t } = useTranslation();
  return (
    <section className="widget">
      <h2>{t("community.community.followUs")}</h2>
      <div className="networks">
        {NETWORKS.map((network) => (
          <Button
            key={network}
            variant="tertiary"
            size="md"
            icon={<NetworkIcon network={network} />}
            onPress={() => void openExternalUrl(SOCIAL_LINKS[network])}
          >
            {t(`community.social.${network}`)}
          </Button>
        ))}
      </div>
      <Button variant="quiet" size="md" onPress={() => void openExternalUrl(SOCIAL_LINKS.discord)}>
        {t("community.community.goToDiscord")}
      </Button>
    </section>
  );
}
