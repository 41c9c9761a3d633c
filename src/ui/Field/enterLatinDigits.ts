import type { InputEvent } from "react";
import { withLatinDigits } from "../../core/format/digits";

/** For the `onBeforeInput` of a number's box: browsers drop the digits of most scripts there. */
export function enterLatinDigits(event: InputEvent<HTMLInputElement>): void {
  const figures = withLatinDigits(event.data);
  if (figures === event.data) return;
  event.preventDefault();
  // The one way to write at the caret of such a box, and "undo" still works.
  document.execCommand("insertText", false, figures);
}
