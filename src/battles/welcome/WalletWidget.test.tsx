/*
 * Checks that Withdraw in the wallet menu opens the withdrawal modal when there is a balance, and
 * otherwise does nothing. The widget runs on the application's own query client, so the test can
 * change the balance by writing to the cache.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { walletKeys } from "../../core/api/wallet/walletQueries";
import { walletService } from "../../core/api/wallet/walletService";
import { queryClient } from "../../core/queryClient";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import "../../i18n/translator";
import { WalletWidget } from "./WalletWidget";

test("money can be taken out once there is some", async () => {
  // An empty answer keeps the profit and loss figures at their zero defaults and away from the
  // real service.
  vi.spyOn(walletService, "getUserProfitLoss").mockResolvedValue([]);
  render(
    <QueryClientProvider client={queryClient}>
      <MemoryRouter>
        <WalletWidget />
      </MemoryRouter>
    </QueryClientProvider>,
  );
  // Goes through the menu as a user would, then reads the modal's state from the store. The menu
  // closes after a choice, so each call opens it anew.
  async function withdraw() {
    await userEvent.click(screen.getByRole("button", { name: "My Wallet" }));
    await userEvent.click(screen.getByRole("menuitem", { name: "Withdraw" }));
    return useWalletModalStore.getState().withdrawalModal;
  }
  // Three steps on one mounted widget: no stats yet, a balance of 0, then 40. The order matters,
  // because nothing resets the store and the last step leaves the modal open.
  expect(await withdraw()).toEqual({ isShow: false, amount: null });
  act(() => void queryClient.setQueryData(walletKeys.stats, { balance: 0 }));
  expect(await withdraw()).toEqual({ isShow: false, amount: null });
  act(() => void queryClient.setQueryData(walletKeys.stats, { balance: 40 }));
  expect(await withdraw()).toEqual({ isShow: true, amount: 40 });
});
