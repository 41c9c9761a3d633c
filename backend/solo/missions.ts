/*
 * Holds the solo missions and works out how each attempt at one stands. An attempt stores only its
 * inputs (mission, start, skill, abandonment); `stateOf` derives status and figures anew from the
 * clock by letting `follow` replay the trades. `isPassed` and `isBroken` serve twice: they stop
 * the replay at the deciding trade, then name the outcome. `attemptRecord` and `progressOf` turn
 * that result into the client's fields. Since the attempt's id seeds the trades, the same attempt
 * at the same time gives the same figures.
 */
import type { Mission, MissionAttempt, MissionAttemptStatus } from "../../src/core/api/missions/types";
import { HOUR, MINUTE, now } from "../clock";
import { ORIGIN } from "../origin";
import { DEMO_EMAIL, findUser } from "../users";
import { seeded } from "../world";
import { type Figures, follow } from "./run";

const cover = (number: number) => `${ORIGIN}/media/covers/${number}.svg`;

/**
 * PAST and `attempts` refer to these missions by position, so a mission inserted before the end
 * shifts the history to other missions. Numeric criteria may be numbers or strings, such as "5",
 * because `isPassed` converts them.
 */
export const MISSIONS: Mission[] = [
  {
    id: "steady-hands",
    name: "Steady Hands",
    description: "Grow the account a little without ever letting it slip far.",
    tier: "CONTROLLED",
    mission_cover: cover(2),
    entry_fee: 0,
    is_available: true,
    exp_points: 50,
    reward_points: 20,
    time_limit_minutes: 240,
    success_criteria: { target_profit_percent: 2, min_trades: "5" },
    max_drawdown_percent: 6,
    max_concurrent_positions: 2,
    require_stop_loss: true,
  },
  {
    id: "first-light",
    name: "First Light",
    description: "Trade the first hours of the day and be done by noon.",
    tier: "CONTROLLED",
    entry_fee: "0.00",
    is_available: true,
    exp_points: 40,
    reward_points: 0,
    time_limit_minutes: 90,
    success_criteria: { min_trades: 4, min_win_rate: 50 },
    max_trades_per_day: 10,
    cooldown_after_loss_minutes: 5,
  },
  {
    id: "both-sides",
    name: "Both Sides of the Coin",
    description: "Three instruments, three profits, and no lot size that grows out of spite.",
    tier: "PRESSURE",
    mission_cover: cover(5),
    cover_position: "center top",
    entry_fee: 0,
    is_available: true,
    exp_points: 90,
    reward_points: 45,
    duration_days: 1,
    success_criteria: { min_winning_trades: 5, min_unique_symbols: 3, min_win_rate_percent: 55 },
    max_daily_loss_percent: 4,
    max_trades_per_period: 3,
    trades_period_minutes: 30,
    no_lot_size_increase_after_loss: true,
  },
  {
    id: "gold-standard",
    name: "Gold Standard",
    description:
      "Gold moves when nobody looks. Hold your ground through a whole week of it, take what it offers at your price, and leave every evening with the books in balance.",
    tier: "HARD",
    mission_cover: cover(7),
    entry_fee: 0,
    is_available: true,
    exp_points: 160,
    reward_points: 80,
    duration_days: 7,
    success_criteria: {
      target_profit_absolute: 500,
      min_total_volume: 12_500,
      min_take_profit_hits: 4,
      min_consecutive_profitable_days: 3,
    },
    max_drawdown_percent: 8,
    max_position_size_percent: 10,
    min_risk_reward_ratio: 2,
    require_take_profit: true,
  },
  {
    id: "no-second-guess",
    name: "No Second Guess",
    description: "Set the target, let go of the mouse.",
    tier: "ELITE",
    entry_fee: 0,
    is_available: true,
    exp_points: 240,
    reward_points: 120,
    time_limit_minutes: 2880,
    success_criteria: { min_consecutive_wins: 4, target_profit_percent: 5 },
    fail_on_manual_close: true,
    fail_on_stop_loss: true,
    all_trades_must_profit: true,
  },
  {
    id: "invitation-only",
    name: "Invitation Only",
    tier: "EXCLUSIVE",
    entry_fee: 25,
    is_available: true,
    exp_points: 500,
    reward_points: 400,
    duration_days: 3,
    success_criteria: { target_profit_percent: 10 },
  },
  { id: "last-summer", name: "Last Summer", tier: "PRESSURE", entry_fee: 0, is_available: false },
];

export interface Attempt {
  id: string;
  userId: string;
  mission: Mission;
  number: number;
  /** null until it is started. */
  startedAt: number | null;
  battleCode: string | null;
  /**
   * Shifts each trade's result in `follow` by skill * 0.45 * 1.4 % of the equity: a skill of 1
   * adds 63 to the average trade on 10,000.
   */
  skill: number;
  abandonedAt?: number;
  feedback?: { id: string; text: string };
}

/**
 * Latest first, which the numbering in `attempts` relies on. `mission` is a place in MISSIONS,
 * `hours` how long ago it started, and `abandoned` how many hours after the start it was given up:
 * 400 and 26 put the end 374 hours back.
 */
const PAST = [
  { mission: 0, hours: 30, skill: 2.2, feedback: "Fair limits, and the four hours are plenty of time." },
  { mission: 0, hours: 52, skill: -1 },
  { mission: 0, hours: 75, skill: -2.4 },
  { mission: 2, hours: 140, skill: 0.4 },
  { mission: 3, hours: 400, skill: -0.8, abandoned: 26 },
  { mission: 1, hours: 520, skill: 1.6 },
];

/**
 * The order of the draws matters: each id seeds its attempt's trades, so an extra uuid drawn
 * earlier gives the later attempts other results.
 */
export const attempts = seeded("mission attempts", (random): Attempt[] => {
  const userId = findUser(DEMO_EMAIL)?.userId;
  if (!userId) return [];
  const attempt = (mission: number, hours: number | null, skill: number): Attempt => ({
    id: random.uuid(),
    userId,
    mission: MISSIONS[mission] as Mission,
    number: 1,
    startedAt: hours === null ? null : now() - hours * HOUR,
    battleCode: hours === null ? null : newCode(random.uuid()),
    skill,
  });
  const running = { ...attempt(2, 5.2, 0.3), number: 2 };
  // An attempt's number counts itself and the older entries of the same mission behind it in the
  // list. The three entries of mission 0 become 3, 2 and 1; mission 2 has one here, which is why
  // the running attempt above is number 2.
  const past = PAST.map(({ mission, hours, skill, feedback, abandoned }, index) => ({
    ...attempt(mission, hours, skill),
    number: PAST.slice(index).filter((earlier) => earlier.mission === mission).length,
    feedback: feedback ? { id: random.uuid(), text: feedback } : undefined,
    abandonedAt: abandoned ? now() - (hours - abandoned) * HOUR : undefined,
  }));
  return [running, attempt(4, null, 0.5), ...past];
});

/**
 * Takes the first seven hex digits of the uuid: 1a2b3c4d-… becomes M1A2B3C.
 */
export function newCode(id: string): string {
  return `M${id.replaceAll("-", "").slice(0, 7).toUpperCase()}`;
}

/**
 * Replays the attempt on each call, so the answer can turn false through the passing of time
 * alone.
 */
export function isActive(attempt: Attempt): boolean {
  return ["PURCHASED", "IN_PROGRESS"].includes(stateOf(attempt).status);
}

/**
 * `figures` is missing only before the start, and `endsAt` is set only while the attempt runs. A
 * pass carries no `reason`.
 */
interface State {
  status: MissionAttemptStatus;
  figures?: Figures;
  reason?: string;
  endsAt?: number;
}

/** How far an attempt has come. Its mission's conditions end it. */
export function stateOf(attempt: Attempt): State {
  const { mission, startedAt } = attempt;
  if (startedAt === null) return { status: "PURCHASED" };
  // Days take precedence over minutes, and a mission with neither gets one day. Seven days make
  // 10,080 minutes.
  const minutes = mission.duration_days ? mission.duration_days * 1440 : (mission.time_limit_minutes ?? 1440);
  const endsAt = startedAt + minutes * MINUTE;
  // The first trade that meets or breaks the conditions stops the replay, so `figures.at` is then
  // that trade's time and later trades cannot change the outcome. Otherwise it is now or the
  // deadline, whichever comes first. The equity of 10,000 makes a target of 2 % a profit of 200.
  const figures = follow(
    { id: attempt.id, startedAt, endsAt, equity: 10_000, skill: attempt.skill },
    (at) => isPassed(mission, at) || isBroken(mission, at),
  );
  // Giving up counts only if nothing ended the attempt before: when the deciding trade came at
  // hour 20, abandoning at hour 26 leaves that outcome in place.
  if (attempt.abandonedAt && attempt.abandonedAt <= figures.at)
    return { status: "ABANDONED", reason: "ABANDONED", figures: { ...figures, at: attempt.abandonedAt } };
  // Asked before the pass, so a trade that reaches the targets and breaks the limit at once is a
  // failure. A drawdown of 6.37 against a limit of 6 gives the reason
  // MISSION_FAILED_DRAWDOWN:6.4:6.
  if (isBroken(mission, figures))
    return {
      status: "FAIL",
      figures,
      reason: `MISSION_FAILED_DRAWDOWN:${figures.drawdown.toFixed(1)}:${mission.max_drawdown_percent}`,
    };
  if (isPassed(mission, figures)) return { status: "PASS", figures };
  if (figures.at >= endsAt) {
    const isLate = Boolean(mission.success_criteria?.target_profit_percent);
    return isLate
      ? { status: "TIMED_OUT", figures, reason: "TIMED_OUT" }
      : { status: "FAIL", figures, reason: "CRITERIA_NOT_MET:min_win_rate" };
  }
  return { status: "IN_PROGRESS", figures, endsAt };
}

function isPassed({ success_criteria: criteria }: Mission, figures: Figures): boolean {
  // A missing target counts as 0. For trades and wins that asks nothing, but for the two profit
  // figures it means that the attempt must not stand at a loss: four trades with two wins pass a
  // 50 % win rate only if the total is not negative.
  const reached = (figure: number, target: unknown) => figure >= Number(target ?? 0);
  return (
    figures.trades >= 4 &&
    reached(figures.trades, criteria?.min_trades) &&
    reached(figures.wins, criteria?.min_winning_trades) &&
    reached(figures.winRate, criteria?.min_win_rate ?? criteria?.min_win_rate_percent) &&
    reached(figures.pnlPercent, criteria?.target_profit_percent) &&
    reached(figures.pnl, criteria?.target_profit_absolute)
  );
}

/**
 * The limit itself is still allowed: with 6, a drawdown of 6 goes on and 6.01 ends the attempt. A
 * mission without a limit cannot be broken.
 */
function isBroken({ max_drawdown_percent: limit }: Mission, figures: Figures): boolean {
  return Boolean(limit && figures.drawdown > limit);
}

export function attemptRecord(attempt: Attempt): MissionAttempt {
  const { mission } = attempt;
  const { status, figures, reason, endsAt } = stateOf(attempt);
  // `id` is taken out because the record's own id is the attempt's. The fee and availability are
  // dropped, and the remaining conditions go into the record unchanged.
  const { id, name, description, tier, entry_fee, is_available, ...conditions } = mission;
  const isOver = status !== "PURCHASED" && status !== "IN_PROGRESS";
  return {
    ...conditions,
    id: attempt.id,
    mission_id: id,
    status,
    mission_name: name,
    mission_description: description,
    mission_tier: tier,
    attempt_number: attempt.number,
    battle_code: attempt.battleCode,
    ...progressOf(figures, endsAt),
    ended_at: isOver && figures ? new Date(figures.at).toISOString() : null,
    winning_trades: figures?.wins ?? 0,
    losing_trades: (figures?.trades ?? 0) - (figures?.wins ?? 0),
    failure_reason: reason ?? null,
  };
}

/**
 * Takes an attempt that has not started as well: without figures the totals are 0, and without
 * `endsAt` the remaining time is null rather than 0. Part seconds are cut off, so 59.9 seconds
 * left read as 59.
 */
export function progressOf(figures?: Figures, endsAt?: number) {
  return {
    time_remaining_seconds: endsAt ? Math.max(0, Math.floor((endsAt - now()) / 1000)) : null,
    total_pnl: figures?.pnl ?? 0,
    total_trades: figures?.trades ?? 0,
    max_drawdown_reached: figures?.drawdown ?? 0,
    win_rate_percent: figures?.winRate ?? 0,
  };
}
