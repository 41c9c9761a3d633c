/*
 * Draws a trading tip as one large button with a badge, date, title and short text. Like the
 * market card it hands its whole post to `onClick`, so the list can open either kind in the same
 * way.
 */
import { Lightbulb } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { shortPostDate } from "./postDate";
import "./PostCard.css";
import "./SkillTipCard.css";

interface SkillTipCardProps {
  post: ContentPost;
  onClick: (post: ContentPost) => void;
}

export function SkillTipCard({ post, onClick }: SkillTipCardProps) {
  const { t } = useTranslation();
  // The second argument of `t` is shown when the key has no translation. The takeaway block
  // depends on `insight` and is left out when that is empty.
  return (
    <Button className="post-card skill-tip" onPress={() => onClick(post)}>
      <span className="skill-tip__head">
        <span className="skill-tip__badge">
          <Lightbulb className="icon" />
          {t("trainingCamp.skills.badge" as never, "Skill of the Day")}
        </span>
        <span className="post-card__date">{shortPostDate(post)}</span>
      </span>
      <strong className="post-card__title">{post.title}</strong>
      <span className="post-card__text">{post.short_description}</span>
      {post.insight && (
        <span className="post-card__sections">
          <b>{t("trainingCamp.skills.keyTakeaway" as never, "Key takeaway:")}</b>
          <span className="skill-tip__takeaway">{post.insight}</span>
        </span>
      )}
    </Button>
  );
}
