/*
 * Checks with fake timers that a mouse crossing the rail leaves it closed and one that rests there
 * opens it. The two durations lie on either side of the hook's 150 ms delay.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { useExpandUnder } from "./useExpandUnder";

afterEach(() => void vi.useRealTimers());

test.each([
  ["passes", 100, false],
  ["rests", 200, true],
])("a mouse that %s over the rail for %i ms: expanded %s", (_, duration, isExpanded) => {
  vi.useFakeTimers();
  const setHovered = vi.fn();
  const Rail = () => <nav {...useExpandUnder(setHovered)} />;
  render(<Rail />);
  const rail = screen.getByRole("navigation");
  fireEvent.pointerEnter(rail, { pointerType: "mouse" });
  vi.advanceTimersByTime(duration);
  fireEvent.pointerLeave(rail);
  vi.advanceTimersByTime(1000);
  // Leaving always reports false. After 100 ms the pending timer is cancelled, so that is the only
  // call, and the extra second would reveal a timer left running.
  expect(setHovered.mock.calls).toEqual(isExpanded ? [[true], [false]] : [[false]]);
});
