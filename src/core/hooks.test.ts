/*
 * Tests two hooks by rendering them alone and changing what they depend on: the window width for
 * useIsMobile, the text and the clock for useDebouncedValue.
 */
import { act, renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { useDebouncedValue } from "./useDebouncedValue";
import { useIsMobile } from "./useIsMobile";

test("useIsMobile counts a window exactly as wide as the limit as narrow and follows resizes", () => {
  const resizeTo = (width: number) =>
    act(() => {
      // Changing innerWidth fires no event by itself, so the resize is sent by hand.
      vi.stubGlobal("innerWidth", width);
      window.dispatchEvent(new Event("resize"));
    });
  vi.stubGlobal("innerWidth", 768);
  const { result } = renderHook(() => useIsMobile());
  expect(result.current).toBe(true);
  resizeTo(769);
  expect(result.current).toBe(false);
  resizeTo(400);
  expect(result.current).toBe(true);
});

test("useDebouncedValue lets through only a value that stays for the whole delay", () => {
  vi.useFakeTimers();
  const seen = new Set<string>();
  const { rerender } = renderHook(({ text }) => seen.add(useDebouncedValue(text, 500)), {
    initialProps: { text: "" },
  });
  // 500 ms pass in this loop, yet nothing gets through, because each new text starts the delay
  // again. "rally" has waited 100 ms when the loop ends and needs the 400 that follow.
  for (const text of ["r", "ra", "ral", "rall", "rally"]) {
    rerender({ text });
    act(() => vi.advanceTimersByTime(100));
  }
  expect([...seen]).toEqual([""]);
  act(() => vi.advanceTimersByTime(400));
  expect([...seen]).toEqual(["", "rally"]);
  vi.useRealTimers();
});
