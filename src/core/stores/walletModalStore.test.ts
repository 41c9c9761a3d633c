/*
 * Opens a deposit and then delivers the address, comparing the whole modal object, so a lost
 * amount or a loading flag left on would fail too.
 */
import { expect, test } from "vitest";
import { useWalletModalStore } from "./walletModalStore";

test("the provider's address keeps what the deposit was opened with", () => {
  const { openDepositModal, setDepositUrl } = useWalletModalStore.getState();
  openDepositModal(true, 50);
  setDepositUrl("https://pay.example/1");
  expect(useWalletModalStore.getState().depositModal).toEqual({
    isShow: true,
    redirectUrl: "https://pay.example/1",
    isLoading: false,
    fromBattleContext: true,
    suggestedAmount: 50,
  });
});
