/*
 * Lists the battles that a new world begins with and describes the form in which they are written
 * down. A plan holds offsets and wishes, not a finished battle: the builder adds the current time
 * and draws what is left out. Together the entries cover the relations the demo account can have
 * to a battle and the stages a battle goes through. A spare list of names serves battles that have
 * no plan here.
 */
import type { BattleType, JoinStatus, Market } from "../../src/core/api/enums";
import { DAY, HOUR, MINUTE } from "../clock";

/** The client's settings name this id. */
const PRACTICE_BATTLE_ID = process.env.QUELLORS_PRACTICE_BATTLE_ID || "practice-battle";

/** What is worth saying about a battle; the rest is drawn by lot. Times count from the world's beginning. */
export interface Plan {
  /**
   * Tests find battles by their name, so renaming one here can leave a test without its battle.
   */
  name: string;
  /**
   * Milliseconds from the moment of building; below zero the battle has already begun. With starts
   * at -52 minutes and a length of one hour, 8 minutes are left.
   */
  starts: number;
  /**
   * Milliseconds as well. The end is the start plus this, so a plan is over from the beginning
   * when the two add up to zero or less.
   */
  lasts: number;
  /** What the demo account has to do with it; "JOINED" when not given. */
  relation?: JoinStatus;
  /**
   * Only for a battle that must be found under a fixed id. Setting it also replaces the drawn code
   * with "PRACTICE", so a second plan with an id would share that code.
   */
  id?: string;
  description?: string;
  type?: BattleType;
  /**
   * Includes the demo account when it takes part. Left out, a number from 3 up to below the
   * maximum is drawn.
   */
  traders?: number;
  /**
   * Also decides how many places win in a paid battle: one below 6, two below 10, otherwise three.
   */
  max?: number;
  /**
   * Has no effect in a free battle, whose fee is 0. Left out, it is drawn from 10, 25, 50 and 100.
   */
  fee?: number;
  isFree?: boolean;
  /** The amounts of a free battle. */
  prizes?: number[];
  /** How long after the start one can still join. */
  lateJoin?: number;
  /**
   * False means no cover and true means one for certain; left out, about 15 battles in 100 go
   * without.
   */
  hasCover?: boolean;
  /**
   * A battle has a chat unless this is false.
   */
  hasChat?: boolean;
  isCancelled?: boolean;
  /**
   * Left out, one to five markets are drawn. The order of a given list counts, as traders pick
   * from it by lot.
   */
  markets?: Market[];
}

/**
 * The order is part of the data: battles are built from top to bottom out of one random sequence,
 * and the first notifications about results follow it too. The ten joined battles to come fill
 * more than one page of nine, and "Oil & Water", which the demo account created, comes on top.
 */
export const PLANS: Plan[] = [
  {
    id: PRACTICE_BATTLE_ID,
    name: "Free Practice Battle",
    description: "Get to know the arena. Nothing at stake, open all year.",
    starts: -90 * DAY,
    lasts: 3650 * DAY,
    relation: "NOT_JOINED",
    isFree: true,
    traders: 24,
    max: 1000,
    lateJoin: 3650 * DAY,
  },

  // Running, with the demo account in them
  {
    name: "Lunch Break Gold Rush",
    starts: -52 * MINUTE,
    lasts: HOUR,
    markets: ["COMMODITIES"],
    traders: 8,
    max: 10,
  },
  { name: "Amsterdam Open", starts: -2.4 * HOUR, lasts: 6 * HOUR, traders: 18, max: 20, lateJoin: 3 * HOUR },
  {
    name: "Kestrel's Own",
    starts: -9 * HOUR,
    lasts: DAY,
    relation: "CREATOR",
    traders: 6,
    max: 12,
    hasCover: false,
  },
  {
    name: "Duel at Dusk",
    starts: -20 * MINUTE,
    lasts: 6 * HOUR,
    type: "DUAL",
    traders: 2,
    max: 2,
    fee: 100,
  },
  { name: "Crypto Marathon", starts: -4 * DAY, lasts: 7 * DAY, markets: ["CRYPTO"], traders: 500, max: 500 },

  // Running, without it
  { name: "Index Sprint", starts: -30 * MINUTE, lasts: 6 * HOUR, relation: "NOT_JOINED", lateJoin: 2 * HOUR },
  { name: "Founders' Circle", starts: -HOUR, lasts: DAY, relation: "NOT_JOINED", type: "PRIVATE" },
  {
    name: "Halvorsen vs Okafor",
    starts: -HOUR,
    lasts: DAY,
    relation: "NOT_JOINED",
    type: "DUAL",
    traders: 2,
    max: 2,
  },

  // To come, with the demo account in them: more than one page of nine
  { name: "Opening Bell", starts: 6 * MINUTE, lasts: HOUR, traders: 9, max: 10 },
  { name: "New York Minute", starts: 48 * MINUTE, lasts: 6 * HOUR, markets: ["INDICES", "SHARES"] },
  { name: "Night Watch", starts: 5 * HOUR, lasts: 6 * HOUR, markets: ["FOREX"], hasCover: false },
  {
    name: "The Grand Intercontinental Midsummer Currency, Commodity and Cryptocurrency Endurance Championship of Everyone Who Ever Said “Just One More Trade”, Second Edition",
    description:
      "Seven days, all five markets, one leaderboard. Breaks are allowed, excuses are not. Everybody starts with the same equity; positions that are open when the bell rings are closed at the last price. The first three places share the pool, and the person in last place writes the poem that opens the third edition.",
    starts: 20 * HOUR,
    lasts: 7 * DAY,
    traders: 28,
    max: 30,
    markets: ["FOREX", "CRYPTO", "INDICES", "COMMODITIES", "SHARES"],
  },
  { name: "Friday Freestyle", starts: 1.2 * DAY, lasts: DAY, isFree: true, prizes: [500, 300, 100], max: 50 },
  { name: "Oil & Water", starts: 1.6 * DAY, lasts: 6 * HOUR, markets: ["COMMODITIES"], relation: "CREATOR" },
  { name: "Silver Lining", starts: 2.3 * DAY, lasts: HOUR, traders: 10, max: 10 },
  { name: "Tokyo Drift", starts: 3 * DAY, lasts: 3 * DAY, markets: ["FOREX", "SHARES"] },
  { name: "The Quiet Room", starts: 4.1 * DAY, lasts: DAY, type: "PRIVATE", hasChat: false },
  { name: "Blue Chip Derby", starts: 6 * DAY, lasts: 2 * DAY, markets: ["SHARES"] },
  { name: "Month End", starts: 9 * DAY, lasts: 3 * DAY },

  // To come, with every other answer to "are you in?"
  {
    name: "Volta's Invitational",
    starts: 3 * HOUR,
    lasts: 6 * HOUR,
    relation: "INVITED",
    type: "PRIVATE",
    traders: 4,
  },
  { name: "Harbour Lights", starts: 2 * DAY, lasts: DAY, relation: "INVITED", traders: 7 },
  { name: "Members Only", starts: 8 * HOUR, lasts: DAY, relation: "REQUESTED", type: "PRIVATE" },
  { name: "Sunday Scalpers", starts: 5 * DAY, lasts: HOUR, relation: "DECLINED" },
  { name: "Full House", starts: 7 * HOUR, lasts: 6 * HOUR, relation: "NOT_JOINED", traders: 10, max: 10 },
  { name: "First Come, First Served", starts: 30 * HOUR, lasts: DAY, relation: "NOT_JOINED", fee: 25 },

  // Over
  { name: "Yesterday's Heroes", starts: -26 * HOUR, lasts: DAY, traders: 12, max: 12 },
  { name: "Nobody Came", starts: -3 * DAY, lasts: HOUR, relation: "CREATOR", traders: 1, isCancelled: true },
];

/**
 * Names are drawn with repetition: 46 earlier battles share these 15, so a name alone does not
 * identify a battle.
 */
export const FURTHER_NAMES = [
  "Morning Momentum",
  "The Long Short",
  "Bulls on Parade",
  "Pip Hunters",
  "Rate Decision Night",
  "Swing Low",
  "Metal Detectors",
  "Green Candle Club",
  "Copenhagen Close",
  "Five Hour Energy",
  "Yen and Now",
  "Paper Tigers",
  "Dollar Days",
  "The Spread Offensive",
  "Margin Call Karaoke",
];
