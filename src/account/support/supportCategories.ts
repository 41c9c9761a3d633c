import type { TFunction } from "i18next";
import type { SupportCategory } from "../../core/api/support/types";

/** What a new request sends, the name that tickets carry, and the last part of the text's key. */
const SUPPORT_CATEGORIES = [
  ["TECHNICAL_ISSUES", "Technical Issues", "technicalIssues"],
  ["ACCOUNT_AND_VERIFICATION", "Account & Verification", "accountVerification"],
  ["TRADING_AND_BATTLE", "Trading & Battle", "tradingBattle"],
  ["DEPOSITS_AND_WITHDRAWALS", "Deposits & Withdrawals", "depositsWithdrawals"],
  ["GENERAL_INQUIRES", "General Inquiries", "generalInquiries"],
] as const satisfies [SupportCategory, name: string, key: string][];

export function supportCategoryOptions(t: TFunction) {
  return SUPPORT_CATEGORIES.map(([value, , key]) => ({
    value,
    label: t(`customerSupport.categories.${key}`),
  }));
}

/** A category that we do not know reads as it came. */
export function supportCategoryLabel(name: string, t: TFunction): string {
  const key = SUPPORT_CATEGORIES.find(([, known]) => known === name)?.[2];
  return key ? t(`customerSupport.categories.${key}`) : name;
}
