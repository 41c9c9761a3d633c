/*
 * Works out deals, results, rankings and rewards from the battle, the trader's id and the clock.
 * Closed deals come from a random sequence seeded with battle and trader, open positions from a
 * sum of waves over time. Both go into the equity, which sets the ranking, and the place in it
 * sets the reward. Since the seeds and the order of draws are fixed, the same question at the same
 * time has the same answer, and changing either alters past battles too.
 */
import type { BattleOrder } from "../../src/core/api/battles/types";
import type { Market } from "../../src/core/api/enums";
import { now } from "../clock";
import { ORIGIN } from "../origin";
import { createRandom, type Random } from "../random";
import type { User } from "../users";
import { type Battle, participantsOf, STARTING_EQUITY, statusOf } from "./battles";

/**
 * What everybody trades follows from the battle, the trader and the time alone: nothing is kept,
 * the figures move by themselves and stand still at the bell.
 */

interface Instrument {
  symbol: string;
  name: string;
  price: number;
  /** Dollars that one unit earns when the price rises by one. */
  unit: number;
}

/**
 * The unit turns a move of the price into dollars: with EURUSD at 100,000, a size of 1 and a rise
 * of 0.001 earn 100. Each market needs at least one entry, because deals pick from its list.
 */
export const INSTRUMENTS: Record<Market, Instrument[]> = {
  FOREX: [
    { symbol: "EURUSD", name: "EUR/USD", price: 1.0842, unit: 100_000 },
    { symbol: "GBPJPY", name: "GBP/JPY", price: 191.36, unit: 650 },
    { symbol: "USDTRY", name: "USD/TRY", price: 34.21, unit: 2900 },
  ],
  CRYPTO: [
    { symbol: "BTCUSD", name: "Bitcoin", price: 68_412, unit: 1 },
    { symbol: "ETHUSD", name: "Ethereum", price: 3512.4, unit: 1 },
  ],
  INDICES: [
    { symbol: "US500", name: "US 500", price: 5431.2, unit: 10 },
    { symbol: "NL25", name: "Netherlands 25", price: 921.7, unit: 20 },
  ],
  COMMODITIES: [
    { symbol: "XAUUSD", name: "Gold", price: 2341.8, unit: 100 },
    { symbol: "BRENT", name: "", price: 82.64, unit: 1000 },
  ],
  SHARES: [
    { symbol: "KSTL", name: "Kestrel Optics", price: 214.3, unit: 1 },
    { symbol: "NWND", name: "Northwind Rail", price: 48.95, unit: 1 },
  ],
};

interface Deal {
  id: string;
  instrument: Instrument;
  direction: "buy" | "sell";
  amount: number;
  entry: number;
  exit: number;
  /**
   * In dollars and below zero for a loss, whichever the direction.
   */
  pnl: number;
  closedAt: number;
}

export interface Result {
  user: User;
  closedPnl: number;
  openPnl: number;
  equity: number;
}

/** The deals that this trader has closed so far, latest first. */
export function closedDeals(battle: Battle, userId: string): Deal[] {
  // The wave uses the two ids the other way round, which gives it a sequence of its own.
  const random = createRandom(`${battle.id}:${userId}`);
  // Drawn once for a trader in a battle and added to each deal, so some tend to win and others to
  // lose.
  const skill = random.number(-60, 80);
  // Past the end the time stands still, and the deals with it.
  const time = Math.min(now(), battle.endsAt);
  const deals: Deal[] = [];
  let closedAt = battle.startsAt;
  // Each pass makes the same draws in the same order, whatever the time, so a deal that has once
  // appeared keeps its figures while the clock moves on.
  for (let number = 0; number < 24; number++) {
    // In a battle of one hour the pace is 3.75 minutes, so gaps run from about 1.1 to 6.4 minutes.
    closedAt += random.number(0.3, 1.7) * battle.pace;
    const deal = createDeal(
      random,
      battle,
      `${userId.slice(0, 8)}-${number}`,
      closedAt,
      skill + random.number(-260, 280),
    );
    // Deals that still lie ahead are drawn and dropped. Putting each in front leaves the latest
    // first.
    if (closedAt <= time) deals.unshift(deal);
  }
  // The bell closes what is still open.
  if (now() >= battle.endsAt)
    deals.unshift(
      createDeal(random, battle, `${userId.slice(0, 8)}-bell`, battle.endsAt, wave(battle, userId, time)),
    );
  // After the bell the first entry is the open position at its last value. As the open result
  // becomes 0 at that same moment, the equity does not jump.
  return deals;
}

/**
 * Works backwards: the result is given, and size and exit price are chosen to lead to it. For 200
 * dollars in EURUSD the size is 0.37 and the move about 0.0054, just under half a per cent of
 * 1.0842.
 */
function createDeal(random: Random, battle: Battle, id: string, closedAt: number, pnl: number): Deal {
  const market = random.pick<Market>(battle.markets.length ? battle.markets : ["FOREX"]);
  const instrument = random.pick(INSTRUMENTS[market]);
  const direction = random.pick(["buy", "sell"] as const);
  const entry = instrument.price * random.number(0.99, 1.01);
  // The size at which the result comes from a move of at most half a per cent.
  const amount = Math.max(0.01, round(Math.abs(pnl) / (instrument.unit * instrument.price * 0.005), 2));
  // The size is at least 0.01, so a result of zero divides cleanly and gives no move.
  const move = pnl / (amount * instrument.unit);
  // A buyer earns when the price rises and a seller when it falls; a negative move turns both into
  // losses.
  const exit = direction === "buy" ? entry + move : entry - move;
  return {
    id,
    instrument,
    direction,
    amount,
    entry: round(entry, 5),
    exit: round(exit, 5),
    pnl: round(pnl, 2),
    closedAt,
  };
}

/** The open positions: they begin at nothing and wander around it. */
function wave(battle: Battle, userId: string, time: number): number {
  const random = createRandom(`${userId}:${battle.id}`);
  const seconds = (time - battle.startsAt) / 1000;
  // Each wave starts at a phase of its own, so traders do not rise and fall together.
  const swing = (size: number, period: number) =>
    size * Math.sin((seconds / period) * 2 * Math.PI + random.number(0, 7));
  // Three waves lie over each other: a slow one of 10 to 50 minutes, one of up to two minutes and
  // a quick one of seconds. Together they stay within 194 dollars either way.
  const sum =
    swing(140, random.number(600, 3000)) + swing(45, random.number(40, 120)) + swing(9, random.number(6, 15));
  // Grows in over the first two minutes: after 30 seconds a quarter of the swing counts, and at
  // the start nothing.
  return sum * Math.min(1, seconds / 120);
}

export function resultOf(battle: Battle, user: User): Result {
  // Before the start the wave would run on negative time, so the starting figures are given
  // directly.
  if (statusOf(battle) === "UPCOMING") return { user, closedPnl: 0, openPnl: 0, equity: STARTING_EQUITY };
  const closedPnl = round(
    closedDeals(battle, user.userId).reduce((sum, deal) => sum + deal.pnl, 0),
    2,
  );
  // Zero after the bell, because the closed deals then contain this amount; adding it again would
  // count it twice.
  const openPnl = statusOf(battle) === "PAST" ? 0 : round(wave(battle, user.userId, now()), 2);
  return { user, closedPnl, openPnl, equity: round(STARTING_EQUITY + closedPnl + openPnl, 2) };
}

/** Everybody in the battle, the highest equity first. */
export function rankingOf(battle: Battle): Result[] {
  // The sort is stable, so traders with equal equity keep the order in which they joined.
  return participantsOf(battle)
    .map((user) => resultOf(battle, user))
    .sort((a, b) => b.equity - a.equity);
}

/** What a place earns once the battle is over. */
export function rewardOf(battle: Battle, place: number) {
  if (statusOf(battle) !== "PAST" || battle.isCancelled || place < 1)
    return { money: 0, expPoints: 0, rewPoints: 0 };
  // Platform and creator have no place number and drop out here. Places beyond the number of
  // participants drop out too, since nobody can take them.
  const places = battle.prizes.filter((prize) => prize.place_number).slice(0, battle.participants.length);
  // The shares of the remaining places are scaled to the whole pot. With 600 and shares of 65, 10
  // and 5 the prizes are 487.50, 75 and 37.50; with two participants the first two share it 65 to
  // 10.
  const shares = places.reduce((sum, prize) => sum + prize.percentage, 0);
  const prize = places.find((one) => one.place_number === place);
  // A fixed amount from a free battle goes before the share of the pot, which is 0 there.
  const money = prize ? (prize.fixed_amount ?? (battle.prizeAmount * prize.percentage) / shares) : 0;
  // From the fourth place on there are 10 points, of which half, 5, count for the tier.
  const points = [120, 80, 50][place - 1] ?? 10;
  return { money: round(money, 2), expPoints: Math.round(points / 2), rewPoints: points };
}

/**
 * An instrument without a name gets null as its display name and no picture.
 */
export function dealRecord({ id, instrument, direction, amount, entry, exit, pnl }: Deal): BattleOrder {
  return {
    id,
    symbol: instrument.symbol,
    instrument_settings: {
      image_urls: instrument.name ? [`${ORIGIN}/media/instruments/${instrument.symbol}.svg`] : [],
      display_name: instrument.name || null,
    },
    direction,
    amount,
    entry_price: entry,
    exit_price: exit,
    realized_pnl: pnl,
  };
}

/**
 * Halves go up, also below zero: -2.5 to no digits becomes -2.
 */
export function round(value: number, digits: number): number {
  return Math.round(value * 10 ** digits) / 10 ** digits;
}
