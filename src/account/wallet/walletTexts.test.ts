/*
 * Checks that a type known to the catalogue shows its translation, while an unknown one is turned
 * into readable words.
 */
import { expect, test } from "vitest";
import type { WalletTransaction } from "../../core/api/wallet/types";
import { translator } from "../../i18n/translator";
import { typeText } from "./walletTexts";

test.each([
  ["FEE", "Entry Fee"],
  ["LATE_JOIN_FEE", "Late join fee"],
])("a transaction of type %s reads %s", (transactionType, text) => {
  expect(typeText({ transactionType } as WalletTransaction, translator.t)).toBe(text);
});
