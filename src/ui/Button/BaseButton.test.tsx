/*
 * Tests what the two buttons share through BaseButton: a pending submit button lets no second
 * submit through, by Enter or by click, and a button with an action runs it once at a time.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import "../../i18n/translator";
import { ActionButton } from "../ActionButton/ActionButton";
import { Button } from "./Button";

test.each([
  ["Button", Button],
  ["ActionButton", ActionButton],
])("a form submits once while its %s is pending", async (_, SubmitButton) => {
  // Prevents the browser's own submit, so that just the calls are counted.
  const onSubmit = vi.fn((event) => event.preventDefault());
  const form = (pending: boolean) => (
    <form onSubmit={onSubmit}>
      <input />
      <SubmitButton type="submit" pending={pending}>
        Save
      </SubmitButton>
    </form>
  );
  const { rerender } = render(form(false));
  // Enter in a form's lone text field submits it without a press on the button.
  await userEvent.type(screen.getByRole("textbox"), "Ann{Enter}");
  rerender(form(true));
  // The field can still be typed in, so this Enter would submit again if the pending button did
  // not prevent it.
  await userEvent.type(screen.getByRole("textbox"), "{Enter}");
  await userEvent.click(screen.getByRole("button", { name: /Save/ }));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test("a button is busy while its action runs, which a second press at once does not start again", async () => {
  let finish = () => {};
  // Keeps the promise open until the test calls finish, which makes the busy time as long as
  // needed.
  const action = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(<Button action={action}>Join</Button>);
  const button = screen.getByRole("button");
  const isBusy = () => button.hasAttribute("data-pending");
  // Both in one turn: nothing renders in between.
  act(() => {
    fireEvent.click(button);
    fireEvent.click(button);
  });
  expect([action.mock.calls.length, isBusy()]).toEqual([1, true]);
  // The act waits for the promise to settle, so the state change after it has rendered.
  await act(async () => finish());
  expect(isBusy()).toBe(false);
  // The lock is released with the end of the first run, so a later press starts the action anew.
  await userEvent.click(button);
  expect(action).toHaveBeenCalledTimes(2);
});
