/*
 * Wraps a menu entry's link in a tooltip that opens to its right.
 */
import type { ComponentProps } from "react";
import { Focusable, Tooltip, TooltipTrigger } from "react-aria-components/Tooltip";

/**
 * The wait is for a resting pointer, so that crossing the menu does not flash tooltips; keyboard
 * focus opens one without it.
 */
const DELAY_MS = 800;

interface EntryTooltipProps {
  text: string;
  /** The entry's link. */
  children: ComponentProps<typeof Focusable>["children"];
}

/** Says where an entry leads, beside it. */
export default function EntryTooltip({ text, children }: EntryTooltipProps) {
  return (
    <TooltipTrigger delay={DELAY_MS}>
      <Focusable>{children}</Focusable>
      <Tooltip className="tooltip" placement="right" offset={8}>
        {text}
      </Tooltip>
    </TooltipTrigger>
  );
}
