/*
 * Runs the guard in a memory router with the real store and answers its dialog as a user would.
 * The cases cover a save that works, one that reports false, one that throws, and a refusal to
 * save, then the navigations that go through unasked.
 */
import { render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, RouterProvider } from "react-router";
import { expect, test, vi } from "vitest";
import { useNavigationGuard } from "../../core/stores/unsavedChangesStore";
import { UnsavedChangesGuard } from "./UnsavedChangesGuard";
import { withoutAsking } from "./withoutAsking";
// Loads on demand in the client; compiling it is no part of what the tests wait for.
import "./UnsavedChangesModal";

/**
 * The route matches every path, so the guard stays mounted wherever a test goes. Setting the store
 * after the render is enough, because the guard reads it at the moment of navigation.
 */
function openFormPage(saveHandler: () => Promise<boolean | undefined>) {
  const element = <UnsavedChangesGuard />;
  const router = createMemoryRouter([{ path: "*", element }], { initialEntries: ["/profile"] });
  render(<RouterProvider router={router} />);
  useNavigationGuard.setState({ hasUnsavedChanges: true, saveHandler });
  return router;
}

test.each([
  ["Yes", async () => true, "/battles", false],
  ["Yes", async () => false, "/profile", true],
  ["Yes", () => Promise.reject(new Error("offline")), "/profile", true],
  ["No", async () => true, "/battles", false],
])("%s, saving by %s, ends on %s", async (answer, save, path, isStillUnsaved) => {
  // The rejected save is logged by the guard, which would clutter the output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const saveHandler = vi.fn(save);
  const router = openFormPage(saveHandler);
  void router.navigate("/battles");

  await userEvent.click(await screen.findByRole("button", { name: answer }));

  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(router.state.location.pathname).toBe(path);
  expect(useNavigationGuard.getState().hasUnsavedChanges).toBe(isStillUnsaved);
  // "No" must drop the changes without trying to save them.
  expect(saveHandler).toHaveBeenCalledTimes(answer === "Yes" ? 1 : 0);
});

test("holds a tab of the same page, but not the same address nor what must not wait", async () => {
  const router = openFormPage(async () => true);
  // Path and search together equal the current path, so nothing is asked.
  await router.navigate("/profile");
  expect(screen.queryByRole("dialog")).toBeNull();

  void router.navigate("/profile?tab=security");
  await userEvent.click(await screen.findByRole("button", { name: "No" }));
  expect(router.state.location.search).toBe("?tab=security");

  // The "No" above cleared the flag. Unless it is set again, the last navigation would pass even
  // without withoutAsking.
  useNavigationGuard.setState({ hasUnsavedChanges: true });
  withoutAsking(() => void router.navigate("/login"));
  await waitFor(() => expect(router.state.location.pathname).toBe("/login"));
});
