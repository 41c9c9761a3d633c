/*
 * Turns a translator into the data of a battle filter: an ordered list of sections with their
 * kinds of field, options and ranges, plus the values the filter begins with. Nothing is fetched
 * or stored here.
 */
import type { TFunction } from "i18next";
import type { FilterConfig } from "../../ui/FilterSidebar/filterConfig";

/**
 * Labels that go through the translator are resolved during the call, so a change of language
 * needs a fresh call. The default ends of entryFee and participants repeat the min and max of
 * their ranges, 10 to 10000 and 1 to 50, so both places must change together.
 */
export function battleFilterConfig(t: TFunction): FilterConfig {
  return {
    sections: [
      {
        id: "marketTypes",
        title: "marketType",
        type: "checkbox-grid",
        options: [
          { value: "all", label: t("common.all") },
          { value: "FOREX", label: "Currencies" },
          { value: "COMMODITIES", label: "Commodities" },
          { value: "INDICES", label: "Indices" },
          { value: "CRYPTO", label: "Crypto" },
          { value: "SHARES", label: "Shares" },
        ],
      },
      { id: "startDate", title: "startingDate", type: "date-range" },
      {
        id: "entryFee",
        title: "entryFee",
        type: "range",
        range: { min: 10, max: 10000, step: 50, unit: "$" },
      },
      {
        id: "durations",
        title: "duration",
        type: "checkbox-list",
        options: (["MID", "SLOW", "LONG_TERM"] as const).map((value) => ({
          value,
          label: t(`battles.duration.${value}`),
        })),
      },
      {
        id: "participants",
        title: "numberOfParticipants",
        type: "range",
        range: { min: 1, max: 50, step: 1 },
      },
      {
        id: "other",
        title: "other",
        type: "single-checkbox",
        singleCheckbox: { key: "lateJoin", label: t("createBattle.lateJoin") },
      },
    ],
    defaultValues: { entryFeeFrom: 10, entryFeeTo: 10000, participantsFrom: 1, participantsTo: 50 },
  };
}
