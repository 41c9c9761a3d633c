/*
 * Fills the place of a feed without posts with an icon, a short explanation and a link to the page
 * for writing a topic. The reader's own topics get their own wording; all other kinds share the
 * general one.
 */
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { AppRoute } from "../../core/routes";
import { FEED_KINDS } from "./feedKinds";
import type { HubState } from "./hubState";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";

export function EmptyFeed({ kind }: { kind: HubState["kind"] }) {
  const { t } = useTranslation();
  const isMine = kind === "myTopics";
  // Picks by position: row 2 of FEED_KINDS for the reader's own topics, row 0 otherwise, and the
  // third entry of that row as the icon. Reordering that list changes the icon here.
  const Icon = FEED_KINDS[isMine ? 2 : 0][2];
  return (
    <section className="notice">
      <Icon className="icon" />
      <h2>{t(isMine ? "community.community.emptyMyTopicsTitle" : "community.community.emptyFeedTitle")}</h2>
      <p>
        {t(
          isMine
            ? "community.community.emptyMyTopicsDescription"
            : "community.community.emptyFeedDescription",
        )}
      </p>
      <Link className="button button--primary" to={AppRoute.COMMUNITY_CREATE}>
        {t("community.community.createTopic")}
      </Link>
    </section>
  );
}
