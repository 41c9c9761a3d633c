/*
 * Plays one user's way through the name modal against the real user store, with only the service
 * call replaced. The modal is first dismissed, then opened again, refused by the name rules,
 * refused by the service and at last saved. Each opening yields a promise, and its value tells how
 * the modal ended.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { accountService } from "../../core/api/account/accountService";
import type { User } from "../../core/api/account/types";
import { queryClient } from "../../core/queryClient";
import { useUserStore } from "../../core/stores/userStore";
import { NameRequiredModal } from "./NameRequiredModal";

const stored = { email: "ann@example.com", firstName: "Maximilian", lastName: null } as User;

test("asks for short names, keeps them after a refusal and stores them once saved", async () => {
  const save = vi.spyOn(accountService, "updateProfileSettings");
  // The two answers are used up in order: the first call that reaches the service fails, the
  // second succeeds.
  save.mockRejectedValueOnce({ response: { data: { errors: [{ message: "No such luck" }] } } });
  save.mockResolvedValueOnce(undefined);
  useUserStore.getState().setUser(stored);
  render(
    <QueryClientProvider client={queryClient}>
      <NameRequiredModal />
    </QueryClientProvider>,
  );
  const { openNameModal } = useUserStore.getState();

  const dismissed = openNameModal();
  // What is typed here must not come back: the second opening expects only its own text in this
  // field.
  await userEvent.type(await screen.findByLabelText("Last Name"), "gone");
  await userEvent.click(screen.getByRole("button", { name: "Close" }));
  expect(await dismissed).toBe(false);

  const answer = openNameModal();
  const firstName = await screen.findByLabelText("First Name");
  const lastName = screen.getByLabelText("Last Name");
  expect(firstName).toHaveProperty("value", "Maximilian");
  // The leading space counts while typing, so eight characters leave " Feather"; the final call
  // shows it trimmed to "Feather".
  await userEvent.type(lastName, " Featherstone");
  expect(lastName).toHaveProperty("value", " Feather");
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  await screen.findByText("Maximum 8 characters");
  // The stored "Maximilian" has ten characters, so the schema stops the submit before any call.
  expect(save).not.toHaveBeenCalled();

  await userEvent.clear(firstName);
  await userEvent.type(firstName, "Max");
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  await screen.findByText("No such luck");
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  expect(await answer).toBe(true);
  expect(save).toHaveBeenLastCalledWith({ firstName: "Max", lastName: "Feather" }, undefined);
  expect(useUserStore.getState().user).toMatchObject({ firstName: "Max", lastName: "Feather" });
});
