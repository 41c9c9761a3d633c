/*
 * Draws one post as a single large button that hands the whole post to `onClick`. Both variants
 * share the same content, and an analysis adds its outlook, styled by the post's bias. Colours
 * reach the stylesheet through the custom property `--colour`, and the instrument's sign through a
 * data attribute.
 */
import type { CSSProperties } from "react";
import { Button } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { instrumentIcon } from "./instrumentIcon";
import { MarketTags } from "./MarketTags";
import { biasColor } from "./marketColors";
import { shortPostDate } from "./postDate";
import "../Drawing.css";
import "./PostCard.css";
import "./MarketContentCard.css";

interface MarketContentCardProps {
  post: ContentPost;
  /**
   * Also part of the class names, so the stylesheets depend on these exact words.
   */
  variant: "news" | "analysis";
  onClick: (post: ContentPost) => void;
}

/** A market text in short: news in open columns, an analysis on a card with its outlook drawn. */
export function MarketContentCard({ post, variant, onClick }: MarketContentCardProps) {
  const { t } = useTranslation();
  const { insight, what_it_means: meaning, bias } = post;
  // Sections without text are dropped here: a post with an insight but no meaning keeps one entry,
  // and one with neither gets no sections block at all.
  const sections = [
    { label: t("trainingCamp.card.insight" as never, "Insight:"), text: insight },
    { label: t("trainingCamp.card.whatItMeans" as never, "What it means:"), text: meaning },
  ].filter(({ text }) => text);
  // `instrumentIcon` may find no sign; React then leaves the `data-sign` attribute out.
  return (
    <Button className={`post-card training-camp-${variant}`} onPress={() => onClick(post)}>
      <span
        className="post-card__watermark"
        data-sign={instrumentIcon(post.instrument_name, post.instrument_category)}
        aria-hidden
      />
      <strong className="post-card__title">{post.title}</strong>
      <span className="post-card__date">{shortPostDate(post)}</span>
      <span className="post-card__text">{post.short_description}</span>
      <MarketTags post={post} />
      {variant === "analysis" && (
        <span
          className={`training-camp-analysis__outlook drawing training-camp-analysis__outlook--${bias}`}
          style={{ "--colour": biasColor(bias) } as CSSProperties}
        />
      )}
      {sections.length > 0 && (
        <span className="post-card__sections">
          {sections.map(({ label, text }) => (
            <span key={label}>
              <b>{label}</b> {text}
            </span>
          ))}
        </span>
      )}
    </Button>
  );
}
