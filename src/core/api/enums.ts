/** Values that the back end's records and the screens share. */

function enumeration<const Name extends string>(...names: Name[]) {
  // Pairs each name with itself: "asc" and "desc" give { asc: "asc", desc: "desc" }. The type of
  // Object.fromEntries loses the exact keys, so the cast restores them; without it ValueOf would
  // yield no union of literals.
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [N in Name]: N };
}

/**
 * The union of a table's values, not of its keys: StatsPeriod gives "month" | "week" | "day".
 */
type ValueOf<Table> = Table[keyof Table];

export const BattleStatus = enumeration("UPCOMING", "ACTIVE", "PAST");
/**
 * The type may share the constant's name because TypeScript keeps types and values apart. One
 * import then serves both `BattleStatus.PAST` and a parameter of type BattleStatus.
 */
export type BattleStatus = ValueOf<typeof BattleStatus>;

/**
 * Shares "ACTIVE" with BattleStatus. These are plain strings, so the compiler accepts that value
 * of either table for the other and will not notice a mix-up.
 */
export const BattleState = enumeration("ACTIVE", "PENDING", "CANCELLED");
export type BattleState = ValueOf<typeof BattleState>;

export const BattleType = enumeration("PRIVATE", "PUBLIC", "DUAL");
export type BattleType = ValueOf<typeof BattleType>;

export const JoinStatus = enumeration(
  "NOT_JOINED",
  "JOINED",
  "CREATOR",
  "INVITED",
  "REQUESTED",
  "DECLINED",
  "CANCELLED",
);
export type JoinStatus = ValueOf<typeof JoinStatus>;

export const PrizeRecipientType = enumeration("PLACE", "PLATFORM", "CREATOR");
export type PrizeRecipientType = ValueOf<typeof PrizeRecipientType>;

export const Market = enumeration("FOREX", "CRYPTO", "INDICES", "COMMODITIES", "SHARES");
export type Market = ValueOf<typeof Market>;

export const BattleDurationClass = enumeration("MID", "SLOW", "LONG_TERM");
export type BattleDurationClass = ValueOf<typeof BattleDurationClass>;

export const TransactionType = enumeration(
  "DEPOSIT",
  "WITHDRAWAL",
  "PRIZE",
  "FEE",
  "BONUS",
  "CANCEL_DEPOSIT",
  "CANCEL_WITHDRAWAL",
  "POINTS_CONVERSION",
  "CHARGEBACK",
  "CHARGEBACK_REVERSAL",
  "ADMIN_ADJUSTMENT",
  "PRIZE_CANCELLATION",
  "REFUND_CREATOR_FEE",
  "LATE_JOIN_FEE",
);
export type TransactionType = ValueOf<typeof TransactionType>;

/**
 * Spelled with capital initials and with one "l" in "Canceled", unlike the "CANCELLED" of
 * BattleState and JoinStatus. Comparisons are exact, so the spellings cannot stand in for each
 * other.
 */
export const PaymentStatus = enumeration("Pending", "Completed", "Failed", "Canceled", "Approved");
export type PaymentStatus = ValueOf<typeof PaymentStatus>;

/**
 * Written out because keys and values differ, as in CreditCard and "Credit Card", which
 * `enumeration` cannot express. `as const` keeps the exact texts for the type below.
 */
export const PaymentMethod = {
  CreditCard: "Credit Card",
  PayPal: "PayPal",
  Crypto: "Crypto",
  BankTransfer: "Bank Transfer",
  InApp: "In App",
} as const;
export type PaymentMethod = ValueOf<typeof PaymentMethod>;

export const SortOrder = enumeration("asc", "desc");
export type SortOrder = ValueOf<typeof SortOrder>;

/** Up draws a statistics bar in the positive series, down in the negative one. */
export const TrendDirection = enumeration("up", "down");
export type TrendDirection = ValueOf<typeof TrendDirection>;

/**
 * Written out too, since its keys are upper case and its values lower case.
 */
export const StatsPeriod = { MONTH: "month", WEEK: "week", DAY: "day" } as const;
export type StatsPeriod = ValueOf<typeof StatsPeriod>;

export const ExportFileType = enumeration("pdf", "excel");
export type ExportFileType = ValueOf<typeof ExportFileType>;

/** Error codes of the error page and the battle error modal. */
export const BattleErrorType = enumeration(
  "PRIVATE_BATTLE_PERMISSION",
  "DUAL_BATTLE_PERMISSION",
  "UNAUTHORIZED_FEATURE_ACCESS",
  "ACCESS_DENIED",
  "BATTLE_FULL",
  "ALREADY_ACCEPTED",
  "INVITATION_ALREADY_ACCEPTED",
  "ALREADY_PARTICIPATING",
  "ACCEPT_INVITATION",
  "ACTION_ALREADY_SUBMITTED",
  "DUPLICATE_SPAM",
  "REQUEST_ALREADY_EXISTS",
  "INVITATION_EXPIRED",
  "INVITATION_ALREADY_CANCELLED",
  "LATE_JOIN_WINDOW_EXPIRED",
  "INVITATION_ALREADY_DECLINED",
  "BATTLE_CANCELLED",
  "BATTLE_ALREADY_STARTED",
  "INVALID_BATTLE_LINK",
  "INSUFFICIENT_BALANCE",
  "DATABASE_ERROR",
  "RUNTIME_ERROR",
  "SERVICE_UNAVAILABLE",
  "SYSTEM_ERROR",
  "UNKNOWN_ERROR",
);
export type BattleErrorType = ValueOf<typeof BattleErrorType>;

/** The code that an address carries; one that is new here counts as unknown. */
export function toBattleErrorType(code: string | null): BattleErrorType {
  // The match is exact: "BATTLE_FULL" is found, while "battle_full", "" and null match nothing and
  // give UNKNOWN_ERROR. Returning the table's own entry gives the right type without a cast.
  return Object.values(BattleErrorType).find((known) => known === code) ?? BattleErrorType.UNKNOWN_ERROR;
}
