/*
 * Describes the referral filters as data: two checkbox groups, a date range and two number ranges.
 * It is built by a function and not held in a constant because some option labels need the current
 * translation.
 */
import type { TFunction } from "i18next";
import type { FilterConfig } from "../../../ui/FilterSidebar/filterConfig";

/**
 * Each name serves as both value and label, so a rename here also changes the value that the
 * filter yields.
 */
const LEVELS = ["Bronze", "Silver", "Gold", "Platinum", "Diamond"];

/**
 * The limits of each number range stand twice, as min and max of its section and as From and To in
 * the default values: 0 and 10000 for totalEarnings, 0 and 100 for winningRate. Change both
 * together to keep the defaults at the ends of the range.
 */
export function referralFilterConfig(t: TFunction): FilterConfig {
  return {
    sections: [
      {
        id: "quellorLevel",
        title: "quellorLevel",
        type: "checkbox-grid",
        options: [
          { value: "all", label: t("common.all") },
          ...LEVELS.map((level) => ({ value: level, label: level })),
        ],
      },
      {
        id: "depositStatus",
        title: "depositStatus",
        type: "checkbox-grid",
        options: [
          { value: "deposited", label: t("common.deposited") },
          { value: "not_deposited", label: t("common.notDeposited") },
        ],
      },
      { id: "memberSince", title: "memberSince", type: "date-range" },
      {
        id: "totalEarnings",
        title: "totalEarnings",
        type: "range",
        range: { min: 0, max: 10000, step: 50, unit: "$" },
      },
      {
        id: "winningRate",
        title: "winningRateScale",
        type: "range",
        range: { min: 0, max: 100, step: 1, unit: "%" },
      },
    ],
    defaultValues: {
      totalEarningsFrom: 0,
      totalEarningsTo: 10000,
      winningRateFrom: 0,
      winningRateTo: 100,
    },
  };
}
