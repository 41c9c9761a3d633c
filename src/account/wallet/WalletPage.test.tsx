/*
 * Renders the whole wallet page with the app's own query client and modal store, and with the
 * history request answered by an empty list. Balance and profits are written straight into the
 * query cache, and the tests then read the summary as plain text. The modal store serves both
 * ways: one test reads what the buttons put into it, another changes it to make the history ask
 * again.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { walletKeys } from "../../core/api/wallet/walletQueries";
import { walletService } from "../../core/api/wallet/walletService";
import { queryClient } from "../../core/queryClient";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import "../../i18n/translator";
import { WalletPage } from "./WalletPage";

beforeEach(() => {
  // The client is one shared instance, so figures seeded by one test would otherwise turn up in
  // the next.
  queryClient.clear();
  // The history asks as soon as it mounts, so the answer has to be in place before `open` is
  // called.
  vi.spyOn(walletService, "walletHistory").mockResolvedValue([]);
});

/** Gives the text above the history. */
function open() {
  const { container } = render(
    <QueryClientProvider client={queryClient}>
      <MemoryRouter>
        <WalletPage />
      </MemoryRouter>
    </QueryClientProvider>,
  );
  // A function rather than the text itself, so that each call reads the page as it is after the
  // latest click.
  return () => container.querySelector(".wallet__summary")?.textContent;
}

test("an unknown balance shows no figure, and its buttons work", async () => {
  const summary = open();
  // Nothing is seeded here, so `Balance` falls back to 0 and leaves out its total, and no profit
  // entry is found either.
  expect(summary()).not.toContain("$");
  await userEvent.click(screen.getByRole("button", { name: "Withdraw" }));
  await userEvent.click(screen.getByRole("button", { name: "Deposit" }));
  // The withdrawal amount of 0 is that same fallback balance, passed on by the button.
  expect(useWalletModalStore.getState()).toMatchObject({
    withdrawalModal: { isShow: true, amount: 0 },
    depositModal: { isShow: true, isLoading: true, fromBattleContext: false, suggestedAmount: null },
  });
});

test("each period shows its own profit, or none", async () => {
  // Seeded before rendering, so the first render already finds the figures. There is no entry for
  // the day on purpose of the last check.
  queryClient.setQueryData(walletKeys.stats, { balance: -0.5 });
  queryClient.setQueryData(walletKeys.userProfitLoss, [
    { period: "month", profit: 1234.5, profitPercent: 12.5 },
    { period: "week", profit: -5, profitPercent: -3.2 },
  ]);
  const summary = open();
  // `textContent` joins neighbouring elements without a space: the profit 1234.5 and the change
  // 12.5 run together.
  expect(summary()).toContain("$1,234.50+12.50%");
  expect(summary()).toContain("$-0.50");

  // The list has to be opened first, because `getByRole` skips hidden elements. The selector is
  // matched by how its name starts, as the rest changes with the period; a plain string has to
  // match the whole name, so "week" does not find "Profit / week".
  const choose = async (period: string) => {
    await userEvent.click(screen.getByRole("button", { name: /^Profit/ }));
    await userEvent.click(screen.getByRole("button", { name: period }));
  };
  await choose("week");
  expect(summary()).toContain("Profit / week");
  expect(summary()).toContain("$-5.00-3.20%");
  await choose("day");
  // The percent sign appears only in the figures, so its absence shows that they are gone.
  expect(summary()).not.toContain("%");
});

test("the history asks again when something else has moved money", async () => {
  open();
  await vi.waitFor(() => expect(walletService.walletHistory).toHaveBeenCalledTimes(1));
  // The store changes outside any React event, so `act` makes sure the render and the effect have
  // run.
  act(() => useWalletModalStore.getState().toggleRefetch());
  await vi.waitFor(() => expect(walletService.walletHistory).toHaveBeenCalledTimes(2));
});
