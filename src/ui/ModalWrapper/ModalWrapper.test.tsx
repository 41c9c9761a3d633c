/*
 * Follows `ModalWrapper` through opening and leaving, as a user would. `Owner` holds the open
 * state and passes dismissals on to a spy; `openModal` opens the dialog by a real button, so that
 * the focus has a place to return to. The tests then tell a dismissal from a closing by the owner
 * by the spy's calls.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { describe, expect, test, vi } from "vitest";
import "../../i18n/translator";
import { ModalWrapper } from "./ModalWrapper";

function Owner({ onDismiss, canDismiss }: { onDismiss: () => void; canDismiss?: boolean }) {
  const [isOpen, setOpen] = useState(false);
  // Once set, the Send button is gone although it had the focus, the situation that
  // `pressWhatGoes` needs.
  const [isSent, setSent] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Open
      </button>
      <ModalWrapper
        isOpen={isOpen}
        title="Rules"
        canDismiss={canDismiss}
        onDismiss={() => {
          // Only this path reaches the spy. The Accept button closes the modal through the state
          // alone.
          onDismiss();
          setOpen(false);
        }}
      >
        <button type="button" onClick={() => setOpen(false)}>
          Accept
        </button>
        {!isSent && (
          <button type="button" onClick={() => setSent(true)}>
            Send
          </button>
        )}
      </ModalWrapper>
    </>
  );
}

async function openModal(canDismiss?: boolean) {
  const onDismiss = vi.fn();
  render(<Owner onDismiss={onDismiss} canDismiss={canDismiss} />);
  await userEvent.click(screen.getByRole("button", { name: "Open" }));
  expect(screen.getByRole("dialog", { name: "Rules" })).toBeTruthy();
  return onDismiss;
}

async function pressBackdrop() {
  const backdrop = document.querySelector(".modal-backdrop") as HTMLElement;
  // Until then a press counts as a double click's second.
  await vi.waitFor(() => expect(backdrop.dataset.justOpened).toBeUndefined());
  await userEvent.click(backdrop);
}

/** In Firefox no blur tells of the focus that goes with a button. */
async function pressWhatGoes() {
  // A capturing listener on the window runs before those further down, so stopping the event there
  // hides the loss of focus from React.
  const keepQuiet = (event: Event) => event.stopImmediatePropagation();
  window.addEventListener("focusout", keepQuiet, true);
  await userEvent.click(screen.getByRole("button", { name: "Send" }));
  window.removeEventListener("focusout", keepQuiet, true);
  // The overlay looks for lost focus one frame after the DOM changes. Without this wait, Escape
  // would go to the body instead of the dialog.
  await new Promise(requestAnimationFrame);
  await userEvent.keyboard("{Escape}");
}

describe("ModalWrapper", () => {
  test.each([
    ["the close icon", () => userEvent.click(screen.getByRole("button", { name: "Close" }))],
    ["Escape", () => userEvent.keyboard("{Escape}")],
    ["Escape after a button that has gone", pressWhatGoes],
    ["the backdrop", pressBackdrop],
  ])("%s dismisses once and gives the focus back", async (_, dismiss) => {
    const onDismiss = await openModal();
    await dismiss();
    expect(onDismiss).toHaveBeenCalledTimes(1);
    expect(screen.queryByRole("dialog")).toBeNull();
    // The focus may return a little after the dialog has gone, hence the wait.
    await vi.waitFor(() => expect(document.activeElement?.textContent).toBe("Open"));
  });

  test("closing by the owner is no dismissal", async () => {
    const onDismiss = await openModal();
    await userEvent.click(screen.getByRole("button", { name: "Accept" }));
    expect(screen.queryByRole("dialog")).toBeNull();
    expect(onDismiss).not.toHaveBeenCalled();
  });

  test("stays open when it may not be dismissed", async () => {
    const onDismiss = await openModal(false);
    expect(screen.queryByRole("button", { name: "Close" })).toBeNull();
    await userEvent.keyboard("{Escape}");
    // The helper waits until the overlay would accept an outside press, so it is `canDismiss` that
    // keeps the modal open here and not the double-click delay.
    await pressBackdrop();
    expect(screen.getByRole("dialog")).toBeTruthy();
    expect(onDismiss).not.toHaveBeenCalled();
  });
});
