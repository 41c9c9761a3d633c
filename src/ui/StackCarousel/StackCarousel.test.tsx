import { render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import "../../i18n/translator";
import { StackCarousel } from "./StackCarousel";

test("further slides leave those that stand alone", () => {
  const renderItem = vi.fn((item: string) => <p>{item}</p>);
  const shared = { title: "Letters", keyExtractor: (item: string) => item, renderItem, onLoadMore: vi.fn() };
  const { rerender } = render(<StackCarousel {...shared} items={["a", "b"]} hasMore />);
  renderItem.mockClear();
  rerender(<StackCarousel {...shared} items={["a", "b"]} hasMore isLoadingMore />);
  rerender(<StackCarousel {...shared} items={["a", "b", "c"]} hasMore />);
  expect(renderItem.mock.calls).toEqual([["c", 2]]);
});
