/*
 * Puts a battle's prizes, starting equity and policies into the words of its rules. The paid
 * places come from paidPlaces; whether the battle is free decides if they are told as percentages
 * or as fixed amounts. Translated texts hold several parts divided by "|", and each part is paired
 * with a number for its relative size.
 */
import type { TFunction } from "i18next";
import type { Battle } from "../../../core/api/battles/types";
import { formatCurrency } from "../../../core/format/money";
import { formatOrdinal } from "../../../core/format/ordinal";
import { paidPlaces } from "../../prizeRows";

/**
 * A zero counts as missing here, because || passes over it: with both fields 0 or absent the text
 * shows 10,000.
 */
export function startingEquity({ stating_equity, equity }: Battle): string {
  return dollars(stating_equity || equity || 10_000);
}

export function isFreeOfCharge({ is_free_battle, entry_fee }: Battle): boolean {
  return is_free_battle === true || entry_fee === 0;
}

interface PrizeShare {
  /** "1st: 50%" */
  text: string;
  /** How much it is beside the others. */
  size: number;
}

/** What each winning place gets, in the words of the rules. */
export function prizeShares(battle: Battle, t: TFunction): PrizeShare[] {
  const places = paidPlaces(battle);
  if (places.length === 0) return percentages([50, 30, 20], t);
  if (!isFreeOfCharge(battle)) {
    return percentages(
      places.map(({ percentage }) => percentage),
      t,
    );
  }
  // Places without an amount drop out before the numbering, so 0, 500 and 300 become 1st: 500 and
  // 2nd: 300.
  const amounts = places.map(({ fixed_amount }) => fixed_amount ?? 0).filter((amount) => amount > 0);
  if (amounts.length === 0) {
    const none = dollars(0);
    const text = t("battleRules.rule7FixedDefault", { first: none, second: none, third: none });
    return parts(text, [1, 1, 1]);
  }
  return amounts.map((amount, index) => ({
    text: `${formatOrdinal(index + 1)}: ${dollars(amount)}`,
    size: amount,
  }));
}

function percentages(shares: number[], t: TFunction): PrizeShare[] {
  const [first, second, third] = shares;
  // One share picks index 0 and two pick index 1; three run past the end of the list and fall back
  // to the triple text.
  const key = (["rule7Single", "rule7Double"] as const)[shares.length - 1] ?? "rule7Triple";
  return parts(t(`battleRules.${key}`, { first, second, third }), shares);
}

function parts(text: string, sizes: number[]): PrizeShare[] {
  // The parts pair with the sizes by position; a part without a size of its own counts as 1.
  return text.split("|").map((part, index) => ({ text: part.trim(), size: sizes[index] ?? 1 }));
}

/** The policy's name stands apart from what it says. */
export function splitPolicy(text: string): { label: string; body: string } {
  // The label ends at the first colon, so "Fees: none: ever" splits into "Fees:" and "none: ever".
  // A text without a colon matches nothing and becomes the body whole, with an empty label.
  const [, label = "", body = text] = text.match(/^([^:]*:)(.+)$/s) ?? [];
  return { label, body: body.trim() };
}

function dollars(value: number): string {
  return formatCurrency({ value, digits: 0 });
}
