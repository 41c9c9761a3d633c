/*
 * Turns a battle's type and its markets into translated text for display.
 */
import type { TFunction } from "i18next";
import { BattleType, Market } from "../core/api/enums";

export function formatBattleType(type: BattleType, t: TFunction): string {
  // A type the enum does not know is shown as it came, rather than as a missing translation key.
  return type in BattleType ? t(`createBattle.${type}`) : type;
}

const ALL_MARKETS = Object.keys(Market).length;

export function formatMarkets(markets: Market[] | null | undefined, t: TFunction): string {
  if (!markets?.length) return "-";
  if (markets.length === ALL_MARKETS) return t("common.all");
  return markets.map((market) => t(`market.${market}`)).join(", ");
}
