import { useEffect, useEffectEvent, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "../Button/Button";
import "./StackCarousel.css";

export interface EndOfListProps {
  hasMore: boolean;
  isLoadingMore: boolean;
  /** The last request failed: the next one waits for a press. */
  hasFailed: boolean;
  onLoadMore: () => void;
}

const DISTANCE = "0px 200px";

/** The place of the next slides. It asks for them once when it comes near. */
export function EndOfList({ isLoadingMore, hasFailed, onLoadMore }: Omit<EndOfListProps, "hasMore">) {
  const { t } = useTranslation();
  const place = useRef<HTMLDivElement>(null);
  const loadMore = useEffectEvent(onLoadMore);
  const isWaiting = !isLoadingMore && !hasFailed;

  useEffect(() => {
    const element = place.current;
    if (!isWaiting || !element) return;
    const observer = new IntersectionObserver(
      (entries) => {
        // A swift swipe passes the place more than once between two reports: the last one holds.
        if (!entries.at(-1)?.isIntersecting) return;
        observer.disconnect();
        loadMore();
      },
      { root: element.parentElement, rootMargin: DISTANCE },
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, [isWaiting]);

  if (hasFailed) {
    return (
      <div className="stack-carousel__end notice notice--error">
        <Button size="md" variant="quiet" pending={isLoadingMore} onPress={onLoadMore}>
          {t("common.tryAgain")}
        </Button>
      </div>
    );
  }
  return (
    <div ref={place} className="stack-carousel__end skeleton">
      {isLoadingMore && t("common.loading")}
    </div>
  );
}
