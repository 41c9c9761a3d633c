/*
 * Drives the modal through the session store and the modal store, with the service call mocked.
 * The first test renews the user's record under a form that is partly filled in; the second closes
 * and reopens the modal around a request that is still being sent.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { supportService } from "../../../core/api/support/supportService";
import { Queries } from "../../../core/Queries";
import { useSessionStore } from "../../../core/session/sessionStore";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { SupportRequestModal } from "./SupportRequestModal";

const ann = { userId: "ann", username: "ann", email: "ann@mail.example" };
const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) => fireEvent.change(field(label), { target: { value } });
/**
 * Inside act, so the effects that follow the user have run before the next check.
 */
const renew = (user: object) => act(() => useSessionStore.setState({ user }));
const open = () => act(() => useSupportModalStore.getState().openSupportModal());
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

function openForm() {
  useSessionStore.setState({ user: ann });
  render(
    <Queries>
      <SupportRequestModal />
    </Queries>,
  );
  open();
}

test("a renewed user record replaces only what has changed in it", () => {
  openForm();
  type("Quelor's name", "Ann of the desk");
  type("Email address", "typed@mail.example");
  // The record is a new object but its email is the same text, so the typed address stays.
  renew({ ...ann, firstName: "Ann" });
  expect(field("Email address").value).toBe("typed@mail.example");
  // Now the email itself differs and replaces what was typed. The username hasn't changed, so the
  // typed name is left alone.
  renew({ ...ann, email: "new@mail.example" });
  expect(field("Email address").value).toBe("new@mail.example");
  expect(field("Quelor's name").value).toBe("Ann of the desk");
});

test("who closes the modal while a request is sent finds it there, then its outcome", async () => {
  // Keeps the promise's resolve function, so the test decides when the request ends.
  let answer = () => {};
  const sent = new Promise<void>((resolve) => (answer = resolve));
  const submit = vi.spyOn(supportService, "submitSupportRequest").mockReturnValue(sent);
  openForm();
  type("Description of the problem", "The chart stays empty.");
  press("Submit");
  await screen.findByRole("button", { name: /Submitting/ });
  press("Close");
  // Closing while the request was pending must not have reset the form.
  open();
  expect(field("Description of the problem").value).toBe("The chart stays empty.");
  answer();
  await screen.findByText("Your request has been submitted.");
  expect(submit).toHaveBeenCalledOnce();
  // After the success the same way of closing does reset it, so the reopened form has no
  // description.
  press("Ok");
  open();
  expect(field("Description of the problem").value).toBe("");
});
