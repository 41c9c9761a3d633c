/*
 * Runs the countdown under fake time and notes the second at which each battle refresh happens,
 * counted from `NOW`. `invalidateQueries` is replaced, so nothing is fetched and `refreshes` is
 * the only record. `show` renders in StrictMode, where React runs effects, cleans them up and runs
 * them again: a cleanup that left timers behind would show up as extra entries.
 */
import { act, render } from "@testing-library/react";
import { StrictMode } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { queryClient } from "../core/queryClient";
import "../i18n/translator";
import { SmallTimer } from "./SmallTimer";

const NOW = Date.parse("2025-03-05T10:00:00Z");
let refreshes: number[];

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  refreshes = [];
  vi.spyOn(queryClient, "invalidateQueries").mockImplementation(async (filters) => {
    // Queries with other keys are let by unrecorded, so the lists below speak of battles alone.
    if (filters?.queryKey?.[0] === "battle") refreshes.push((Date.now() - NOW) / 1000);
  });
});

afterEach(() => {
  vi.useRealTimers();
});

function show(secondsAhead: number) {
  return render(
    <StrictMode>
      <SmallTimer startDate={new Date(NOW + secondsAhead * 1000).toISOString()} battleId={42} />
    </StrictMode>,
  );
}

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

test("counts in days, hours and minutes", async () => {
  const { container } = show(2 * 86_400 + 5 * 3600 + 17 * 60);
  expect(container.textContent).toBe("2d:5h:17m");
  // One second on, 16 minutes and 59 seconds are left, and the display rounds down.
  await pass(1);
  expect(container.textContent).toBe("2d:5h:16m");
});

test("refreshes the battle before and after its countdown runs out, then stops", async () => {
  show(25);
  await pass(600);
  expect(refreshes).toEqual([11, 21, 27, 31, 35, 48]);
});

test("a moment already past shows zero and refreshes the battle once, however often it is shown", async () => {
  const { container, unmount } = show(-5);
  await pass(5);
  expect(container.textContent).toBe("0d:0h:0m");
  unmount();
  show(-5);
  // Seconds still count from the first showing: 3 falls before the unmount at 5, while 11 and 24
  // come after it.
  await pass(595);
  expect(refreshes).toEqual([3, 11, 24]);
});

test("leaving the screen ends the watch", async () => {
  const { unmount } = show(25);
  await pass(5);
  unmount();
  await pass(600);
  expect(refreshes).toEqual([]);
  expect(vi.getTimerCount()).toBe(0);
});
