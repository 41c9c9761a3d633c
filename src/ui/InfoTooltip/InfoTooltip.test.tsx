/*
 * Checks the tooltip by touch, where there is no hovering and a tap has to open it.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { InfoTooltip } from "./InfoTooltip";

test("a tap shows the text, the next one elsewhere hides it", async () => {
  render(
    <>
      <InfoTooltip tooltipText="Grows with every trader" />
      <input aria-label="elsewhere" />
    </>,
  );
  // "[TouchA]" presses and releases a finger, which gives the press the pointer type "touch" that
  // the component asks for.
  const tap = (target: Element) => userEvent.pointer({ keys: "[TouchA]", target });
  await tap(screen.getByRole("button"));
  expect(screen.getByRole("tooltip").textContent).toBe("Grows with every trader");
  await tap(screen.getByLabelText("elsewhere"));
  expect(screen.queryByRole("tooltip")).toBeNull();
});
