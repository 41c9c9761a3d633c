import { type Amount, parseAmount } from "../../core/format/money";
import { CREATION_FEE } from "./prizeSplit";

/** What the creator pays for a new battle. */
export function creationCost(entryFee: Amount): number {
  return parseAmount(entryFee) + CREATION_FEE;
}
