import type { Battle, PrizeDistributionEntry } from "../core/api/battles/types";
import { PrizeRecipientType } from "../core/api/enums";
import { formatCurrency } from "../core/format/money";

interface PrizeRow {
  place: number;
  percent: number;
  /** The amount as text. */
  reward: string;
  /** Only in a free battle. */
  fixedAmount?: number;
}

const DEFAULT_SPLIT = [50, 30, 20];

type PaidPlace = PrizeDistributionEntry & { place_number: number };

/** The places that win something, the first one first. */
export function paidPlaces(battle: Battle): PaidPlace[] {
  const isPaidPlace = (entry: PrizeDistributionEntry): entry is PaidPlace =>
    entry.recipient_type === PrizeRecipientType.PLACE && Boolean(entry.place_number);
  return (battle.prize_distribution ?? [])
    .filter(isPaidPlace)
    .sort((a, b) => a.place_number - b.place_number);
}

/** How many places are paid, by those who have joined or by those who may. */
export function countPrizeWinners(battle: Battle, countJoined: boolean): number {
  const traders = (countJoined ? battle.participants?.length : battle.max_participants) ?? 1;
  const places = paidPlaces(battle).length;
  if (places > 0) return Math.min(places, traders);
  if (traders <= 5) return 1;
  return traders < 10 ? 2 : 3;
}

/** The prizes of a battle, the first place first. The paid places share the whole pool. */
export function buildPrizeRows(battle: Battle | null | undefined, countJoined: boolean): PrizeRow[] {
  if (!battle) return [];
  if (battle.is_free_battle && battle.prize_distribution?.length) return fixedPrizes(battle);

  const winners = countPrizeWinners(battle, countJoined);
  const shares = battle.prize_distribution?.length
    ? paidPlaces(battle).map(({ place_number, percentage }) => ({ place: place_number, percent: percentage }))
    : DEFAULT_SPLIT.map((percent, index) => ({ place: index + 1, percent }));
  const paid = shares.slice(0, winners);
  const whole = battle.prize_distribution?.length ? paid.reduce((sum, { percent }) => sum + percent, 0) : 100;
  const pool = battle.prize_amount ?? 0;
  return paid.map((share) => ({ ...share, reward: dollars((pool * share.percent) / whole) }));
}

function fixedPrizes(battle: Battle): PrizeRow[] {
  return paidPlaces(battle)
    .filter(({ fixed_amount }) => (fixed_amount ?? 0) > 0)
    .map(({ percentage, fixed_amount }, index) => ({
      place: index + 1,
      percent: percentage,
      reward: dollars(fixed_amount),
      fixedAmount: fixed_amount ?? 0,
    }));
}

function dollars(value: number | null | undefined): string {
  return formatCurrency({ value, digits: 0 });
}
