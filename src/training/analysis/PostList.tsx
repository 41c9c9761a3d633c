/*
 * Turns the state of a posts query into what is seen: a skeleton while waiting, a notice on
 * failure or when empty, otherwise the cards. The variant picks the card and the styling. A press
 * on a card stores its post and opens the one modal that all cards of the list share.
 */
import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { lazyPart } from "../../core/lazyPart";
import { Answer, type Question } from "../../ui/Answer/Answer";
import { MarketContentCard } from "./MarketContentCard";
import { SkillTipCard } from "./SkillTipCard";
import "./PostCard.css";
import "./PostList.css";

/**
 * Kept out of the main bundle by the dynamic import; nothing here renders it before a post has
 * been pressed.
 */
const MarketContentDetailModal = lazyPart(() => import("./MarketContentDetailModal"));

interface PostListProps {
  variant: "news" | "analysis" | "skills";
  of: Question<ContentPost[]>;
  loadingText: string;
  emptyText: string;
}

/** Posts in short; a press opens the whole text. */
export function PostList({ variant, of: posts, loadingText, emptyText }: PostListProps) {
  const { t } = useTranslation();
  return (
    <Answer
      of={posts}
      waiting={<WaitingPosts variant={variant} text={loadingText} />}
      failure={t("auth.somethingWentWrong")}
      empty={<p className="notice">{emptyText}</p>}
    >
      {(data) => <Posts variant={variant} posts={data} />}
    </Answer>
  );
}

function Posts({ variant, posts }: { variant: PostListProps["variant"]; posts: ContentPost[] }) {
  // Two states on purpose: dismissing only clears `isOpen`, so the modal stays mounted with its
  // post and does not lose its text while closing.
  const [selected, setSelected] = useState<ContentPost>();
  const [isOpen, setOpen] = useState(false);

  function open(post: ContentPost) {
    setSelected(post);
    setOpen(true);
  }

  // The boundary encloses the modal alone, so the list stays visible while the modal's code loads.
  // It has no fallback, so nothing shows in the meantime.
  return (
    <>
      <ol className={`post-list post-list--${variant}`}>
        {posts.map((post) => (
          <li key={post.id}>
            {variant === "skills" ? (
              <SkillTipCard post={post} onClick={open} />
            ) : (
              <MarketContentCard post={post} variant={variant} onClick={open} />
            )}
          </li>
        ))}
      </ol>
      <Suspense>
        {selected && (
          <MarketContentDetailModal isOpen={isOpen} onDismiss={() => setOpen(false)} post={selected} />
        )}
      </Suspense>
    </>
  );
}

/**
 * Screen readers get the loading text once, from the hidden span; the six drawn cards repeat it
 * only for looks and are hidden from them.
 */
function WaitingPosts({ variant, text }: { variant: string; text: string }) {
  return (
    <div role="status">
      <span className="visually-hidden">{text}</span>
      <div className={`post-list post-list--${variant}`} aria-hidden>
        {[1, 2, 3, 4, 5, 6].map((place) => (
          <div key={place}>
            <div className={`post-card training-camp-${variant} post-list__waiting`}>
              <span className="post-card__title skeleton">{text}</span>
              <span className="skeleton" />
              <span className="skeleton" />
            </div>
          </div>
        ))}
      </div>
    </div>
  );
}
