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

/** For the `ref` around boxes that read each key by themselves, and know the digits of few scripts. */
export function retypeInLatinDigits(frame: HTMLElement | null) {
  const retype = (event: globalThis.InputEvent) => {
    const { inputType, data } = event;
    if (inputType !== "insertText" || !data || withLatinDigits(data) === data) return;
    event.preventDefault();
    event.stopPropagation();
    const { bubbles, cancelable } = event;
    event.target?.dispatchEvent(
      new InputEvent("beforeinput", { bubbles, cancelable, inputType, data: withLatinDigits(data) }),
    );
  };
  frame?.addEventListener("beforeinput", retype, true);
  return () => frame?.removeEventListener("beforeinput", retype, true);
}
