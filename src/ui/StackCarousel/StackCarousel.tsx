import { ChevronLeft, ChevronRight } from "lucide-react";
import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { IconButton } from "../IconButton/IconButton";
import { EndOfList, type EndOfListProps } from "./EndOfList";
import "./StackCarousel.css";

/** More are drawn only when the end of these comes near: hundreds at once would hold the page up. */
const SLIDES_AT_ONCE = 20;

interface StackCarouselProps<Item> extends Partial<EndOfListProps> {
  title: string;
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor: (item: Item, index: number) => string | number;
  /** Stands in place of the slides while there are none. */
  children?: ReactNode;
}

/** A titled row of cards that scrolls sideways and asks for more near its end. */
export function StackCarousel<Item>({
  title,
  items,
  renderItem,
  keyExtractor,
  hasMore = false,
  isLoadingMore = false,
  hasFailed = false,
  onLoadMore,
  children,
}: StackCarouselProps<Item>) {
  const track = useRef<HTMLDivElement>(null);
  const [first] = items;
  useStayAtStart(track, first && keyExtractor(first, 0));
  const [room, setRoom] = useState(SLIDES_AT_ONCE);
  const isCut = items.length > room;
  // Apart from the end of the list, which changes while hundreds of slides do not.
  const slides = items
    .slice(0, room)
    .map((item, index) => <Slide key={keyExtractor(item, index)} {...{ item, index, renderItem }} />);
  return (
    <section className="stack-carousel">
      <header className="stack-carousel__header">
        <h2>{title}</h2>
        {items.length > 1 && <ScrollButtons track={track} slides={slides.length} />}
      </header>
      {items.length === 0 ? (
        children
      ) : (
        <div ref={track} className="stack-carousel__track">
          {slides}
          {isCut ? (
            <EndOfList
              key={room}
              isLoadingMore={false}
              hasFailed={false}
              onLoadMore={() => setRoom(room + SLIDES_AT_ONCE)}
            />
          ) : (
            hasMore && onLoadMore && <EndOfList {...{ isLoadingMore, hasFailed, onLoadMore }} />
          )}
        </div>
      )}
    </section>
  );
}

/**
 * A row that nobody has moved shows its first slide, also when others come in front of it: the
 * browser would stay with the slide it had snapped to.
 */
function useStayAtStart(track: RefObject<HTMLDivElement | null>, firstKey: string | number | undefined) {
  const isMoved = useRef(false);
  const lastFirst = useRef<typeof firstKey>(undefined);

  useEffect(() => {
    const element = track.current;
    const note = () => {
      isMoved.current = element !== null && element.scrollLeft !== 0;
    };
    element?.addEventListener("scroll", note, { passive: true });
    return () => element?.removeEventListener("scroll", note);
  });

  useLayoutEffect(() => {
    // A new row stands at its start. To scroll it there would lay out the page once more for each row.
    const isNew = lastFirst.current === undefined;
    lastFirst.current = firstKey;
    if (!isNew && !isMoved.current) track.current?.scrollTo({ left: 0, behavior: "instant" });
  }, [track, firstKey]);
}

interface SlideProps<Item> extends Pick<StackCarouselProps<Item>, "renderItem"> {
  item: Item;
  index: number;
}

/** Renders its content anew only for another item: a row may hold hundreds. */
function Slide<Item>({ item, index, renderItem }: SlideProps<Item>) {
  return <div className="stack-carousel__slide">{renderItem(item, index)}</div>;
}

const SLIDES_PER_PRESS = 2;

function ScrollButtons({ track, slides }: { track: RefObject<HTMLDivElement | null>; slides: number }) {
  const { t } = useTranslation();
  const [isAtStart, setAtStart] = useState(true);
  const [isAtEnd, setAtEnd] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: further slides move the end
  useEffect(() => {
    const element = track.current;
    if (!element) return;
    function measure() {
      if (!element) return;
      const { scrollLeft, scrollWidth, clientWidth } = element;
      setAtStart(scrollLeft <= 0);
      setAtEnd(scrollLeft >= scrollWidth - clientWidth - 1);
    }
    const resizes = new ResizeObserver(measure);
    resizes.observe(element);
    element.addEventListener("scroll", measure, { passive: true });
    return () => {
      resizes.disconnect();
      element.removeEventListener("scroll", measure);
    };
  }, [track, slides]);

  function scroll(direction: 1 | -1) {
    const [first, second] = track.current?.children ?? [];
    if (!first || !second) return;
    const step = second.getBoundingClientRect().left - first.getBoundingClientRect().left;
    track.current?.scrollBy({ left: direction * SLIDES_PER_PRESS * step });
  }

  return (
    <>
      <IconButton label={t("common.previous")} disabled={isAtStart} onPress={() => scroll(-1)}>
        <ChevronLeft className="icon icon--directional" />
      </IconButton>
      <IconButton label={t("common.next")} disabled={isAtEnd} onPress={() => scroll(1)}>
        <ChevronRight className="icon icon--directional" />
      </IconButton>
    </>
  );
}
