/*
 * Shows one post in full inside a modal: tags, title, date, body, then insight and meaning. The
 * body goes through `renderMiniMarkdown` and is inserted as HTML exactly as returned, so a change
 * to that function changes the markup here directly. The other texts are ordinary React children,
 * which React escapes.
 */
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { MarketTags } from "./MarketTags";
import { longPostDate } from "./postDate";
import { renderMiniMarkdown } from "./renderMiniMarkdown";
import "./MarketContentDetailModal.css";

interface MarketContentDetailModalProps {
  /**
   * Separate from `post`, so the caller can close the modal while its text stays in place.
   */
  isOpen: boolean;
  onDismiss: () => void;
  post?: ContentPost;
}

export default function MarketContentDetailModal({ isOpen, onDismiss, post }: MarketContentDetailModalProps) {
  const { t } = useTranslation();
  // Stands after the hook, since hooks must run in the same order on each render.
  if (!post) return null;
  return (
    <ModalWrapper isOpen={isOpen} onDismiss={onDismiss} label={post.title} modalName="market-post">
      <MarketTags post={post} hasInstrument />
      <article className="market-post__article">
        <h2>{post.title}</h2>
        <p className="market-post__date">
          {t("trainingCamp.marketAnalysis.modal.generatedAt")} {longPostDate(post)}
        </p>
        <div
          className="market-post__text"
          // Safe: all of the post's own text is escaped
          dangerouslySetInnerHTML={{ __html: renderMiniMarkdown(post.full_content) }}
        />
        <section>
          <h3>{t("trainingCamp.news.insight")}</h3>
          <p>{post.insight}</p>
        </section>
        <section>
          <h3>{t("trainingCamp.news.meaning")}</h3>
          <p>{post.what_it_means}</p>
        </section>
      </article>
    </ModalWrapper>
  );
}
