/*
 * Turns the reason stored with a failed attempt into a sentence for the user. The reason is split
 * at its colons into a code and values, and the table of codes gives each value the name that the
 * translation expects. Depending on the code and on which values are there, the result is the full
 * text, a general one without figures, or the code itself in readable form. Success criteria take
 * a further path, as their list of codes is translated piece by piece.
 */
import type { TFunction } from "i18next";

/** The values that follow each code, in their order. */
const REASONS = {
  MISSION_FAILED_DRAWDOWN: ["actual", "max"],
  MISSION_FAILED_DAILY_DRAWDOWN: ["actual", "day", "max"],
  MISSION_FAILED_MANUAL_CLOSE: ["symbol"],
  MISSION_FAILED_STOP_LOSS: ["symbol"],
  MISSION_TRADES_PER_PERIOD_EXCEEDED: ["tradeCount", "minutes", "limit"],
  MISSION_MARGIN_EXCEEDED: ["actual", "max"],
  MAX_TRADES_PER_DAY_EXCEEDED: ["tradeCount", "limit"],
  DAILY_LOSS_CAP_EXCEEDED: ["actual", "max"],
  CONSECUTIVE_DAYS_BROKEN: ["day", "actual", "min"],
  COOLDOWN_VIOLATED: ["required", "remaining"],
  TRADING_SESSION_VIOLATED: ["session"],
  LOT_SIZE_INCREASE_AFTER_LOSS: ["from", "to"],
  TRADE_NOT_PROFITABLE: ["symbol", "loss"],
  TIMED_OUT: [],
  ABANDONED: [],
  CRITERIA_NOT_MET: [],
} as const;

/**
 * The union of the names used in the table above, plus "criteria", which is not read by position
 * but filled in separately.
 */
type ReasonValues = { [Name in (typeof REASONS)[keyof typeof REASONS][number] | "criteria"]?: string };

/** These have a second text for when one of the values is not known. */
const NEEDED_VALUES = {
  MISSION_FAILED_DRAWDOWN: ["actual", "max"],
  MISSION_FAILED_DAILY_DRAWDOWN: ["actual", "max"],
  TRADE_NOT_PROFITABLE: ["symbol", "loss"],
} as const;

/** Why an attempt failed, from a code with its values such as "MISSION_FAILED_DRAWDOWN:12.5:10". */
export function failureReasonText(reason: string | null | undefined, t: TFunction): string {
  if (!reason) return "";
  const [code = "", ...details] = reason.split(":");
  // The whole reason is passed on, not just the code, so that humanizeCode can return it unchanged
  // when no words are found in it.
  if (!isKeyOf(REASONS, code)) return humanizeCode(reason);

  // Values go by position. A missing one becomes "" and surplus ones are dropped.
  const values: ReasonValues = Object.fromEntries(
    REASONS[code].map((name, index) => [name, details[index] ?? ""]),
  );
  // An unknown value arrives as "?" or empty. The day of a daily drawdown is not needed: "6::5"
  // still gets the full text, while "6:2" has no max and gets the general one.
  if (
    isKeyOf(NEEDED_VALUES, code) &&
    NEEDED_VALUES[code].some((name) => !values[name] || values[name] === "?")
  )
    return t(`missions.violationReasons.${code}_GENERIC`);
  // Reached with an empty symbol only for a manual close or a stop loss; TRADE_NOT_PROFITABLE
  // without one has already returned above.
  if (values.symbol === "") values.symbol = "the trade";
  if (code === "CRITERIA_NOT_MET") values.criteria = criteriaList(details.join(":"), t);
  return t(`missions.violationReasons.${code}`, values);
}

/**
 * Looks at own keys only. With the in operator, a reason such as "constructor" would be found on
 * the prototype and taken for a known code.
 */
function isKeyOf<Table extends object>(table: Table, key: string): key is Extract<keyof Table, string> {
  return Object.hasOwn(table, key);
}

/**
 * Blank entries vanish, so "min_trades,,min_win_rate" gives two labels, and an empty list gives
 * "".
 */
function criteriaList(codes: string, t: TFunction): string {
  return codes
    .split(",")
    .map((code) => criterionLabel(code.trim(), t))
    .filter(Boolean)
    .join(", ");
}

/**
 * Several spellings of one criterion lead to the same label, so the values here, not the keys,
 * name the translations.
 */
const CRITERIA = {
  profit_target_absolute: "profit_target_absolute",
  target_profit_absolute: "profit_target_absolute",
  profit_target_percent: "profit_target_percent",
  target_profit_percent: "profit_target_percent",
  min_trades: "min_trades",
  min_winning_trades: "min_winning_trades",
  min_win_rate: "min_win_rate",
  consecutive_profitable_days: "consecutive_profitable_days",
  min_consecutive_profitable_days: "consecutive_profitable_days",
  min_consecutive_wins: "min_consecutive_wins",
  min_unique_symbols: "min_unique_symbols",
  min_total_volume: "min_total_volume",
  drawdown_within_limit: "drawdown_within_limit",
  min_stop_loss_hits: "min_stop_loss_hits",
  min_take_profit_hits: "min_take_profit_hits",
} as const;

/** The name of a success criterion; for one that is new here, its code in readable form. */
function criterionLabel(code: string, t: TFunction): string {
  if (isKeyOf(CRITERIA, code)) return t(`missions.criteriaLabels.${CRITERIA[code]}`);
  return code.replaceAll("_", " ").replace(/\b\w/g, (first) => first.toUpperCase());
}

/** "DAILY_TARGET_MISSED:3" reads "Daily target missed". */
function humanizeCode(text: string): string {
  const words = (text.split(":")[0] ?? "").replaceAll("_", " ").trim().toLowerCase();
  return words ? words.charAt(0).toUpperCase() + words.slice(1) : text;
}
