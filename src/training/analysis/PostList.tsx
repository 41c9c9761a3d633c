import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { lazyPart } from "../../core/lazyPart";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { MarketContentCard } from "./MarketContentCard";
import { SkillTipCard } from "./SkillTipCard";
import "./PostCard.css";
import "./PostList.css";

const MarketContentDetailModal = lazyPart(() => import("./MarketContentDetailModal"));

interface PostListProps {
  variant: "news" | "analysis" | "skills";
  posts?: ContentPost[];
  /** The query that brings the posts. */
  query: { isPending: boolean; isFetching: boolean; refetch: () => unknown };
  loadingText: string;
  emptyText: string;
}

/** Posts in short; a press opens the whole text. */
export function PostList({ variant, posts, query, loadingText, emptyText }: PostListProps) {
  const { t } = useTranslation();
  const [selected, setSelected] = useState<ContentPost>();
  const [isOpen, setOpen] = useState(false);

  if (query.isPending) return <WaitingPosts variant={variant} text={loadingText} />;
  if (!posts) {
    return (
      <LoadFailure
        message={t("auth.somethingWentWrong")}
        isRetrying={query.isFetching}
        onRetry={query.refetch}
      />
    );
  }
  if (posts.length === 0) return <p className="notice">{emptyText}</p>;

  function open(post: ContentPost) {
    setSelected(post);
    setOpen(true);
  }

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
