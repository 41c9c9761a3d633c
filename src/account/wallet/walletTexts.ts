import type { TFunction } from "i18next";
import type { WalletTransaction } from "../../core/api/wallet/types";

/*
 * The back end may send types and states that the catalogue does not know yet; they show by their own name.
 */

export function typeText({ transactionType }: WalletTransaction, t: TFunction): string {
  if (!transactionType) return transactionType;
  const ownName = transactionType.charAt(0) + transactionType.slice(1).toLowerCase().replaceAll("_", " ");
  return t(`wallet.${transactionType}` as "wallet.DEPOSIT", ownName);
}

export function statusText({ status }: WalletTransaction, t: TFunction): string {
  return status && t(`common.${status}` as "common.Pending", status);
}
