/*
 * Checks that useSteps reaches the total and restarts small after an emptied list.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { useSteps } from "./useSteps";

test("every long list begins with a few rows and grows to its end", async () => {
  const drawn: number[] = [];
  const { rerender } = renderHook((total) => drawn.push(useSteps(total)), { initialProps: 100 });
  for (const total of [100, 0, 100]) {
    // Cleared on each pass, so drawn[0] below is the first render after 0 became 100.
    drawn.length = 0;
    rerender(total);
    await waitFor(() => expect(drawn.at(-1)).toBeGreaterThanOrEqual(total));
  }
  expect(drawn[0]).toBe(40);
});
