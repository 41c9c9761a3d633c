/*
 * Builds the world's battles and answers basic questions about them. The list is made from the
 * fixed plans and a row of finished battles, with whatever a plan leaves open drawn from a seeded
 * random source. Whether a battle is to come, running or over is not stored but read from the
 * clock at each question, and a user's relation to it follows from creator, participants and
 * invitations. Other modules hold on to these same battle objects and change them in place.
 */
import type { PrizeDistributionEntry } from "../../src/core/api/battles/types";
import type { BattleStatus, BattleType, JoinStatus, Market } from "../../src/core/api/enums";
import { DAY, HOUR, MINUTE, now } from "../clock";
import { fail } from "../errors";
import { ORIGIN } from "../origin";
import type { Random } from "../random";
import { crowd, DEMO_EMAIL, findUser, type User, users } from "../users";
import { seeded } from "../world";
import { FURTHER_NAMES, PLANS, type Plan } from "./plans";

export const MARKETS: Market[] = ["FOREX", "CRYPTO", "INDICES", "COMMODITIES", "SHARES"];
/**
 * Profit and loss are added to this amount to give a trader's equity, so all start level.
 */
export const STARTING_EQUITY = 10_000;

/**
 * Stays separate from the participants: being the creator or a participant outweighs whatever
 * status stands here.
 */
export interface Invitation {
  id: string;
  userId: string;
  status: JoinStatus;
  updatedAt: number;
}

/**
 * Times and lengths are in milliseconds. There is no field for the current status; it follows from
 * startsAt and endsAt.
 */
export interface Battle {
  id: string;
  code: string;
  name: string;
  description: string;
  type: BattleType;
  isCancelled: boolean;
  startsAt: number;
  endsAt: number;
  duration: string;
  /**
   * The moment until which one can join after the start, and the raised fee for it; null when the
   * battle has no late entry.
   */
  lateJoin: { endsAt: number; fee: number } | null;
  entryFee: number;
  isFree: boolean;
  /**
   * The pot of a paid battle. It is 0 for a free one, where the prizes carry fixed amounts
   * instead.
   */
  prizeAmount: number;
  prizes: PrizeDistributionEntry[];
  /** User ids, in the order of joining. */
  participants: string[];
  invitations: Invitation[];
  maxParticipants: number;
  createdBy: string;
  cover: string | null;
  hasChat: boolean;
  markets: Market[];
  /** The usual time between two deals of a trader. */
  pace: number;
  /** The status that the participants have been told of. */
  announced: BattleStatus;
}

/**
 * Draws are taken from one random sequence, planned battles first. A plan added or changed in what
 * it leaves open can therefore alter the battles built after it. Without the demo account there is
 * nothing to relate the battles to, and the list is empty.
 */
export const battles = seeded("battles", (random) => {
  const demo = findUser(DEMO_EMAIL);
  if (!demo) return [];
  const planned = PLANS.map((plan) => buildBattle(random, plan, demo));
  const earlier = Array.from({ length: 46 }, (_, index) =>
    buildBattle(random, earlierPlan(random, index), demo),
  );
  return [...planned, ...earlier];
});

/** Battles that are over: most of them fought by the demo account, one every other day. */
function earlierPlan(random: Random, index: number): Plan {
  // The length is also subtracted from the start, so the battle is over by the extra hours at
  // least. With index 0, a length of 72 hours and 5 extra hours it began 77 hours ago and ended 5
  // hours ago.
  const hours = random.pick([1, 3, 6, 24, 72]);
  return {
    name: random.pick(FURTHER_NAMES),
    starts: -(index * 1.9 * DAY + (hours + random.whole(2, 20)) * HOUR),
    lasts: hours * HOUR,
    relation: random.chance(0.85) ? "JOINED" : "NOT_JOINED",
    type: random.pick(["PUBLIC", "PUBLIC", "PUBLIC", "PRIVATE"]),
  };
}

/**
 * Turns a plan into a battle, counting its times from the current moment. The pot holds at least
 * two fees even with fewer participants, and late entry costs one and a half fees. The announced
 * status is set to what holds at this moment, so a battle built as running or over is not reported
 * later as news.
 */
export function buildBattle(random: Random, plan: Plan, demo: User): Battle {
  // The demo account is left out here because it gets its place separately; blocked users and
  // those without a username never take part.
  const known = random.shuffle(users().filter((user) => user !== demo && user.username && !user.isBlocked));
  const others = [...known, ...crowd()];
  const relation = plan.relation ?? "JOINED";
  const takesPart = relation === "JOINED" || relation === "CREATOR";
  const max = plan.max ?? random.pick([10, 12, 20, 30]);
  // A drawn number stays below the maximum, which leaves room to join. A plan that wants a full
  // battle names both figures alike.
  const count = plan.traders ?? random.whole(3, max - 1);
  // The planned number includes the demo account: with 8 traders, 7 others are taken and it makes
  // the eighth.
  const participants = others.slice(0, takesPart ? count - 1 : count).map((user) => user.userId);
  // The list is in the order of joining, so a random position keeps the demo account from always
  // being first or last.
  if (takesPart) participants.splice(random.whole(0, participants.length), 0, demo.userId);

  const startsAt = now() + plan.starts;
  const isFree = plan.isFree ?? false;
  const entryFee = isFree ? 0 : (plan.fee ?? random.pick([10, 25, 50, 100]));
  // Drawn even when the plan names an id, so a fixed id does not shift the draws after it.
  const id = random.uuid();
  return {
    id: plan.id ?? id,
    code: plan.id ? "PRACTICE" : id.slice(0, 7).toUpperCase(),
    name: plan.name,
    description:
      plan.description ?? "Same starting equity for everybody. The highest equity at the bell wins.",
    type: plan.type ?? "PUBLIC",
    isCancelled: plan.isCancelled ?? false,
    startsAt,
    endsAt: startsAt + plan.lasts,
    duration: durationText(plan.lasts),
    lateJoin: plan.lateJoin ? { endsAt: startsAt + plan.lateJoin, fee: entryFee * 1.5 } : null,
    entryFee,
    isFree,
    prizeAmount: isFree ? 0 : entryFee * Math.max(participants.length, 2),
    prizes: isFree ? freePrizes(plan.prizes ?? []) : paidPrizes(max),
    participants,
    invitations: takesPart || relation === "NOT_JOINED" ? [] : [invitation(random, demo.userId, relation)],
    maxParticipants: max,
    createdBy: relation === "CREATOR" ? demo.userId : (participants.find((one) => one !== demo.userId) ?? ""),
    cover:
      plan.hasCover === false || (plan.hasCover === undefined && random.chance(0.15))
        ? null
        : coverUrl(random.whole(1, 12)),
    hasChat: plan.hasChat ?? true,
    markets: plan.markets ?? random.shuffle(MARKETS).slice(0, random.whole(1, 5)),
    pace: paceFor(plan.lasts),
    announced: plan.starts > 0 ? "UPCOMING" : plan.starts + plan.lasts > 0 ? "ACTIVE" : "PAST",
  };
}

/**
 * About 16 deals fit into a battle, with at most 6 hours between them on average. One hour gives
 * 3.75 minutes; seven days would give 10.5 hours and are held to 6.
 */
export function paceFor(length: number): number {
  return Math.min(length / 16, 6 * HOUR);
}

export function invitation(random: Random, userId: string, status: JoinStatus): Invitation {
  return { id: random.uuid(), userId, status, updatedAt: now() };
}

export function coverUrl(number: number): string {
  return `${ORIGIN}/media/covers/${number}.svg`;
}

function paidPrizes(max: number): PrizeDistributionEntry[] {
  // Each row adds up to 80, which with the platform's 15 and the creator's 5 makes 100. A battle
  // for 2 has one prize place, one for 8 has two, and from 10 on there are three.
  const shares = max < 6 ? [80] : max < 10 ? [70, 10] : [65, 10, 5];
  return [
    ...shares.map((percentage, index) => ({
      recipient_type: "PLACE" as const,
      place_number: index + 1,
      percentage,
    })),
    { recipient_type: "PLATFORM", percentage: 15 },
    { recipient_type: "CREATOR", percentage: 5 },
  ];
}

/**
 * The fixed amounts are what is paid; the percentages are rounded and only describe the split.
 * Amounts of 500, 300 and 100 give 56, 33 and 11. An empty list gives no prizes and never reaches
 * the division.
 */
function freePrizes(amounts: number[]): PrizeDistributionEntry[] {
  const total = amounts.reduce((sum, amount) => sum + amount, 0);
  return amounts.map((amount, index) => ({
    recipient_type: "PLACE",
    place_number: index + 1,
    percentage: Math.round((amount / total) * 100),
    fixed_amount: amount,
  }));
}

const PRESETS: [length: number, text: string][] = [
  [HOUR, "1 hour"],
  [6 * HOUR, "6 hours"],
  [DAY, "1 day"],
  [3 * DAY, "3 days"],
  [7 * DAY, "7 days"],
];

/**
 * Lengths without a preset are told in the largest unit that fits, rounded down: 90 minutes become
 * "1 hour", two days "2 days".
 */
export function durationText(length: number): string {
  const preset = PRESETS.find(([presetLength]) => presetLength === length)?.[1];
  if (preset) return preset;
  const [count, unit] =
    length >= DAY
      ? [length / DAY, "day"]
      : length >= HOUR
        ? [length / HOUR, "hour"]
        : [length / MINUTE, "minute"];
  return `${Math.floor(count)} ${unit}${Math.floor(count) === 1 ? "" : "s"}`;
}

/**
 * The start belongs to the battle and the end does not: at exactly endsAt it is already over.
 * Being cancelled plays no part here.
 */
export function statusOf(battle: Battle): BattleStatus {
  if (now() < battle.startsAt) return "UPCOMING";
  return now() < battle.endsAt ? "ACTIVE" : "PAST";
}

/**
 * The order matters. A creator usually stands among the participants too, and an invitation may
 * still be there after joining, so the stronger relation is asked first.
 */
export function joinStatusOf(battle: Battle, user: User): JoinStatus {
  if (battle.createdBy === user.userId) return "CREATOR";
  if (takesPart(battle, user)) return "JOINED";
  return battle.invitations.find((one) => one.userId === user.userId)?.status ?? "NOT_JOINED";
}

export function takesPart(battle: Battle, user: User): boolean {
  return battle.participants.includes(user.userId);
}

/** In the order of joining. */
export function participantsOf(battle: Battle): User[] {
  // The map spares a search through all users for each participant. Ids that match nobody are
  // dropped, so the result can be shorter than the list of ids.
  const known = new Map([...users(), ...crowd()].map((user) => [user.userId, user]));
  return battle.participants.flatMap((userId) => known.get(userId) ?? []);
}

/** By id or by code, as links carry one or the other. */
export function findBattle(key = ""): Battle {
  // The first match wins. An unknown key ends as a 400, so callers can use the result without a
  // check.
  const battle = battles().find((one) => one.id === key || one.code === key);
  return battle ?? fail(400, "Invalid battle link");
}
