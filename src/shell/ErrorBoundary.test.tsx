/*
 * Crashes a page with bad data in the query cache and the toast store, presses the recovery button
 * and expects the page to render from emptied stores.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { queryClient } from "../core/queryClient";
import { showToast, useToastStore } from "../core/stores/toastStore";
import { ErrorBoundary } from "./ErrorBoundary";

function Page() {
  // An object has neither toUpperCase nor trim, so each bad entry is enough to crash the page: the
  // test passes only if both are dropped.
  const name = queryClient.getQueryData<string>(["name"]) ?? "nobody";
  const toasts = useToastStore((state) => state.toasts);
  return `${name.toUpperCase()}, ${toasts.map(({ header }) => header.trim()).join()}`;
}

test("trying again after a crash drops the answers and toasts that may have caused it", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  queryClient.setQueryData(["name"], { not: "a text" });
  showToast({ header: { not: "a text" } as never, message: "" });
  render(
    <ErrorBoundary>
      <Page />
    </ErrorBoundary>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Try Again" }));
  // "nobody" in capitals, then the join of no toasts, which is an empty text.
  expect(document.body.textContent).toBe("NOBODY, ");
});
