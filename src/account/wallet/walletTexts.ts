import type { TFunction } from "i18next";
import type { WalletTransaction } from "../../core/api/wallet/types";

/** The back end may send types and states that the catalogue does not know yet. */
export function typeText({ transactionType }: WalletTransaction, t: TFunction): string {
  return transactionType && t(`wallet.${transactionType}` as "wallet.DEPOSIT");
}

export function statusText({ status }: WalletTransaction, t: TFunction): string {
  return status && t(`common.${status}` as "common.Pending");
}
