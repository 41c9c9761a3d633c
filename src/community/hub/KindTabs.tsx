/*
 * Draws the row of feed buttons and a link to the page for a new topic. The kind and the results
 * are read from the hub store, and a press goes back through chooseKind, which also clears the
 * search text and the results. A press on a kind is therefore also a way out of search results.
 */
import { Plus } from "lucide-react";
import { Button as TabButton } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { AppRoute } from "../../core/routes";
import { FEED_KINDS } from "./feedKinds";
import { chooseKind, type HubStore, useHub } from "./hubState";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";
import "../CommunityHubPage.css";

/** The feeds, on wide windows. */
export function KindTabs({ hub }: { hub: HubStore }) {
  const { t } = useTranslation();
  // Beside search results none of them is the present one.
  const current = useHub(hub, ({ kind, results }) => (results ? null : kind));
  // A tab that is not chosen gets undefined and so no data-selected attribute at all; false would
  // be written out as "false" and still match a plain attribute selector.
  return (
    <div className="community__kinds">
      <div className="tabs">
        {FEED_KINDS.map(([kind, label, Icon]) => (
          <TabButton
            key={kind}
            className="tabs__tab"
            aria-pressed={kind === current}
            data-selected={kind === current || undefined}
            onPress={() => chooseKind(hub, kind)}
          >
            <Icon className="icon" />
            {t(label)}
          </TabButton>
        ))}
      </div>
      <Link className="button button--primary" to={AppRoute.COMMUNITY_CREATE}>
        <Plus className="icon" />
        {t("community.community.createTopic")}
      </Link>
    </div>
  );
}
