/*
 * Checks that a carousel doesn't render its old slides again when more arrive, and that only the
 * latest intersection report decides whether to load more.
 */
import { render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import "../../i18n/translator";
import { StackCarousel } from "./StackCarousel";

test("further slides leave those that stand alone", () => {
  const renderItem = vi.fn((item: string) => <p>{item}</p>);
  // The functions stay the same across all three renders, so only `items` and the loading state
  // differ.
  const shared = { title: "Letters", keyExtractor: (item: string) => item, renderItem, onLoadMore: vi.fn() };
  const { rerender } = render(<StackCarousel {...shared} items={["a", "b"]} hasMore />);
  // Forgets the calls for "a" and "b" from the first render; what is counted below comes from the
  // rerenders.
  renderItem.mockClear();
  rerender(<StackCarousel {...shared} items={["a", "b"]} hasMore isLoadingMore />);
  rerender(<StackCarousel {...shared} items={["a", "b", "c"]} hasMore />);
  expect(renderItem.mock.calls).toEqual([["c", 2]]);
});

test("the end of the list counts where the last swipe left it", () => {
  // Replaced by the component's own callback once it creates its observer, so the test can report
  // in the browser's place.
  let report = (_entries: { isIntersecting: boolean }[]) => {};
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      constructor(callback: typeof report) {
        report = callback;
      }
      observe() {}
      disconnect() {}
    },
  );
  const onLoadMore = vi.fn();
  const shared = { title: "Letters", keyExtractor: (item: string) => item, renderItem: () => null };
  render(<StackCarousel {...shared} items={["a"]} hasMore onLoadMore={onLoadMore} />);
  report([{ isIntersecting: true }, { isIntersecting: false }]);
  expect(onLoadMore).not.toHaveBeenCalled();
  report([{ isIntersecting: false }, { isIntersecting: true }]);
  expect(onLoadMore).toHaveBeenCalledOnce();
});
