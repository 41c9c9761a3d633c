/*
 * Runs the payment handler in a memory router under strict mode, once for each way a payment can
 * end. It checks the address that is left, the toasts shown and the purchases tracked.
 */
import { render, waitFor } from "@testing-library/react";
import { StrictMode } from "react";
import { createMemoryRouter, RouterProvider } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { useToastStore } from "../core/stores/toastStore";
import { analytics } from "../core/tracking";
import { PaymentResultHandler } from "./PaymentResultHandler";

// The toast store lives as long as the module, so a message from one row would otherwise be
// counted in the next.
beforeEach(() => useToastStore.setState({ toasts: [] }));

// Each row gives the query, what is left of it, the messages and the number of purchases. Success
// without an amount is told but not tracked, and an unknown status is only removed from the
// address.
test.each([
  ["paymentStatus=success&amount=25&transactionId=7", "?amount=25&transactionId=7", ["Payment success"], 1],
  ["paymentStatus=success", "", ["Payment success"], 0],
  ["paymentStatus=failed&amount=25", "?amount=25", ["Payment failed"], 0],
  ["paymentStatus=pending&tab=x", "?tab=x", [], 0],
])("%s is told once, under strict mode too", async (query, rest, messages, purchases) => {
  const trackPurchase = vi.spyOn(analytics, "trackAllPurchase");
  // Every page has a loader: the address changes only after it.
  const route = { path: "/battles", element: <PaymentResultHandler />, loader: async () => null };
  const router = createMemoryRouter([{ ...route, hydrateFallbackElement: <p /> }], {
    initialEntries: [`/battles?${query}`],
  });
  render(
    <StrictMode>
      <RouterProvider router={router} />
    </StrictMode>,
  );

  // The address changes last, so by then a second run of the effect would have left its extra
  // toast.
  await waitFor(() => expect(router.state.location.search).toBe(rest));
  expect(useToastStore.getState().toasts.map(({ message }) => message)).toEqual(messages);
  expect(trackPurchase).toHaveBeenCalledTimes(purchases);
});
