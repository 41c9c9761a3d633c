/*
 * Builds the training scenarios, derives the results of a user's practices and decides which
 * scenarios are open. TASKS is made once from PLANS on top of the defaults in FREE. A practice
 * stores no result: `practiceRecord` replays it with `follow` up to the present and grades it.
 * `scenariosFor` joins both, taking the passes from these records and the access to the higher
 * levels from the battles the user has joined.
 */
import type { Scenario, ScenarioAttempt, SkillLevel } from "../../src/core/api/training/types";
import { battles, statusOf, takesPart } from "../battles/battles";
import { DAY, HOUR, MINUTE, now } from "../clock";
import { createRandom } from "../random";
import { DEMO_EMAIL, findUser, type User } from "../users";
import { seeded } from "../world";
import { follow } from "./run";

/** What a scenario asks for; the rest of its record says how the user stands. */
type Task = Omit<Scenario, "is_unlocked" | "is_passed" | "best_grade" | "total_attempts"> & { code: string };

/**
 * Defaults that each plan overrides. Here null means that a rule does not apply, so the key is
 * present in every task.
 */
const FREE = {
  has_time_limit: true,
  time_limit_minutes: 60,
  starting_equity: 100_000,
  require_stop_loss: false,
  require_take_profit: false,
  max_drawdown_percent: null,
  max_concurrent_positions: null,
  max_position_size_percent: null,
  min_risk_reward_ratio: null,
  max_margin_percent: null,
  max_trades_per_period: null,
  trades_period_minutes: null,
  allowed_market_types: null,
  allowed_symbols: null,
  ai_hints_enabled: true,
};

/**
 * A plan must bring its name, description and criteria. Its id, code, order and level are set by
 * TASKS after the plan is spread, so values given here for those would be lost.
 */
type Plan = Partial<Task> & Pick<Task, "name" | "description" | "success_criteria">;

/**
 * Position carries meaning: it gives a scenario its id, its code and its turn in the unlocking,
 * and PAST counts through all levels in a row. A sixth beginner plan would push the first
 * intermediate one from place 5 to 6.
 */
const PLANS: Record<SkillLevel, Plan[]> = {
  BEGINNER: [
    {
      name: "First Steps",
      description: "Open and close three trades of any size.",
      success_criteria: { min_trades: 3 },
    },
    {
      name: "Always a Way Out",
      description:
        "Every position gets a stop-loss the moment it opens. Learn to decide before the market does.",
      success_criteria: { min_trades: 4, max_violations: 0 },
      require_stop_loss: true,
      max_concurrent_positions: 1,
    },
    {
      name: "One Market, One Hour",
      description: "Only the euro against the dollar, only for an hour: end it in profit.",
      success_criteria: { target_profit_absolute: 250 },
      allowed_market_types: ["FOREX"],
      allowed_symbols: ["EURUSD"],
    },
    {
      name: "Small Is Enough",
      description: "Positions of two per cent at most, and still a gain that shows.",
      success_criteria: { target_profit_percent: 1, min_trades: 5 },
      max_position_size_percent: 2,
      max_drawdown_percent: 4,
    },
    {
      name: "More Right than Wrong",
      description: "Win more than half of at least six trades. Patience pays better than speed here.",
      success_criteria: { min_trades: 6, min_win_rate_percent: 50 },
      max_trades_per_period: 3,
      trades_period_minutes: 15,
    },
  ],
  INTERMEDIATE: [
    {
      name: "Twice What You Risk",
      description: "Plan every trade so that it can earn at least twice what it can lose.",
      success_criteria: { min_risk_reward_avg: 2, min_winning_trades: 3 },
      min_risk_reward_ratio: 2,
      require_stop_loss: true,
      require_take_profit: true,
    },
    {
      name: "Spread Out",
      description: "Three kinds of markets in one session.",
      success_criteria: { min_market_types: 3, stay_profitable: true },
      allowed_market_types: ["FOREX", "COMMODITIES", "INDICES", "CRYPTO"],
      max_margin_percent: 30,
    },
    {
      name: "News at Ten",
      description: "Two surprises shake the market. Be standing when it calms down.",
      success_criteria: { survive_volatility_spikes: 2, max_violations: 2 },
      has_time_limit: false,
      time_limit_minutes: null,
      max_drawdown_percent: 5,
    },
  ],
  ADVANCED: [
    {
      name: "Better than the Index",
      description: "The index sets the pace; finish two per cent ahead of it.",
      success_criteria: { outperform_benchmark_percent: 2, min_trades: 8 },
      allowed_market_types: ["INDICES", "SHARES"],
      ai_hints_enabled: false,
    },
    {
      name: "The Whole Discipline",
      description: "All the rules at once, and no coach at your shoulder.",
      success_criteria: { target_profit_percent: 4, min_win_rate_percent: 60, max_violations: 0 },
      require_stop_loss: true,
      require_take_profit: true,
      max_drawdown_percent: 3,
      min_risk_reward_ratio: 1.5,
      ai_hints_enabled: false,
    },
  ],
};

/**
 * The third beginner plan becomes beginner-3 with the code BEG-03. Tasks of one level stay
 * together and in order, which `scenariosFor` depends on.
 */
export const TASKS: Task[] = Object.entries(PLANS).flatMap(([level, plans]) =>
  plans.map((plan, index) => ({
    ...FREE,
    ...plan,
    id: `${level.toLowerCase()}-${index + 1}`,
    code: `${level.slice(0, 3)}-${String(index + 1).padStart(2, "0")}`,
    sequence_order: index + 1,
    skill_level: level as SkillLevel,
  })),
);

/**
 * Only what a replay needs is kept; status, grade and figures come from `practiceRecord`.
 */
export interface Practice {
  id: string;
  userId: string;
  task: Task;
  number: number;
  startedAt: number;
  skill: number;
  isAbandoned?: boolean;
}

/** Latest first: the scenario's place in TASKS, how long ago, and how it went. */
const PAST = [
  { task: 3, hours: 7, skill: -1.6 },
  { task: 2, hours: 29, skill: 1.2 },
  { task: 2, hours: 31, skill: -0.5 },
  { task: 5, hours: 50, skill: 0.4 },
  { task: 1, hours: 77, skill: 1.8 },
  { task: 1, hours: 79, skill: -2.6 },
  { task: 0, hours: 100, skill: 0.7 },
  { task: 0, hours: 101, skill: 0, isAbandoned: true },
];

export const practices = seeded("practices", (random): Practice[] => {
  const userId = findUser(DEMO_EMAIL)?.userId;
  if (!userId) return [];
  // The number counts this entry and the older ones of the same task behind it, so PAST must stay
  // latest first: of the two entries for task 2, the one 29 hours ago is attempt 2 and the one 31
  // hours ago is attempt 1.
  return PAST.map(({ task, hours, ...rest }, index) => ({
    ...rest,
    id: random.uuid(),
    userId,
    task: TASKS[task] as Task,
    number: PAST.slice(index).filter((earlier) => earlier.task === task).length,
    startedAt: now() - hours * HOUR,
  }));
});

export function practicesOf(user: User): Practice[] {
  return practices().filter((practice) => practice.userId === user.userId);
}

/** By the points that an attempt earns, 0 to 5. */
const GRADES = ["F", "D", "C", "B", "A", "A+"];
/**
 * Read with the same points as GRADES, so both lists need the same length: 3 points are a B and
 * PARTIAL, 4 an A and PASS. As profit alone brings 3 points, an attempt without it reaches 2 at
 * most and fails.
 */
const OUTCOMES: ScenarioAttempt["status"][] = ["FAIL", "FAIL", "FAIL", "PARTIAL", "PASS", "PASS"];

export function practiceRecord(practice: Practice): ScenarioAttempt {
  const { task, startedAt } = practice;
  // A task without a time limit is still replayed over 60 minutes, because `follow` spaces its
  // trades by the length of the run.
  const endsAt = startedAt + (task.time_limit_minutes ?? 60) * MINUTE;
  // The values drawn from it follow in a fixed order: the last trade, the violations, then the
  // risk-reward ratio. A draw added between them changes the later values of existing practices.
  const random = createRandom(practice.id);
  const lastTrade = random.whole(7, 14);
  const figures = follow(
    { id: practice.id, startedAt, endsAt, equity: task.starting_equity, skill: practice.skill },
    ({ trades }) => trades === lastTrade,
  );
  // Besides being abandoned, a practice ends with its last trade or with its time, whichever comes
  // first.
  const isOver = practice.isAbandoned || figures.trades === lastTrade || figures.at >= endsAt;
  // Only a negative skill breaks rules. Without one nothing is drawn here, and the ratio below
  // takes this draw instead.
  const violations = practice.skill < 0 ? random.whole(1, 4) : 0;
  // A profit with a win rate of 70 and no violations gives 3 + 1 + 1 = 5, an A+. The same profit
  // with a win rate of 50 and two violations gives 3, a B that counts as PARTIAL.
  const points = (figures.pnl > 0 ? 3 : 0) + (figures.winRate >= 65 ? 1 : 0) + (violations === 0 ? 1 : 0);
  const outcome = isOver ? (OUTCOMES[points] ?? "FAIL") : "IN_PROGRESS";
  // Abandonment overrides whatever the points say, and such a practice gets no grade and no advice
  // either.
  const status = practice.isAbandoned ? "ABANDONED" : outcome;
  const passed = status === "PASS";
  return {
    id: practice.id,
    scenario_id: task.id,
    scenario_code: task.code,
    scenario_name: task.name,
    status,
    grade: isOver && !practice.isAbandoned ? (GRADES[points] ?? null) : null,
    started_at: new Date(startedAt).toISOString(),
    ended_at: isOver ? new Date(figures.at).toISOString() : null,
    attempt_number: practice.number,
    duration_seconds: Math.round((figures.at - startedAt) / 1000),
    time_remaining_seconds:
      isOver || !task.has_time_limit ? null : Math.max(0, Math.floor((endsAt - now()) / 1000)),
    total_pnl: figures.pnl,
    closed_pnl: figures.pnl,
    total_trades: figures.trades,
    winning_trades: figures.wins,
    losing_trades: figures.trades - figures.wins,
    win_rate_percent: figures.winRate,
    starting_equity: task.starting_equity,
    current_equity: task.starting_equity + figures.pnl,
    max_drawdown_reached: figures.drawdown,
    stop_loss_compliance_rate: task.require_stop_loss ? 100 - violations * 9 : null,
    take_profit_compliance_rate: task.require_take_profit ? 100 - violations * 7 : null,
    total_violations: violations,
    high_priority_violations: violations > 2 ? 1 : 0,
    avg_risk_reward_ratio: figures.trades ? random.number(0.8, 2.6) : null,
    failure_reason: isOver && !passed && !practice.isAbandoned ? "The objectives were not reached." : null,
    ai_feedback: isOver && !practice.isAbandoned ? adviceFor(passed, violations) : null,
  };
}

/**
 * Passing and violations are judged apart: a profit with a high win rate passes on 4 points
 * despite violations, and then still gets improvements.
 */
function adviceFor(passed: boolean, violations: number) {
  return {
    summary: passed
      ? "You kept to your plan, and the result follows from it."
      : "The entries were sound, but you gave back too much on the way out.",
    strengths: passed
      ? ["Steady position sizes", "Losses closed early", "Patience between trades"]
      : ["Good choice of the moment"],
    improvements: violations
      ? ["Set the stop-loss when you open the trade, not later", "Pause after two losses in a row"]
      : [],
  };
}

const BATTLES_TO_UNLOCK = { INTERMEDIATE: 5, ADVANCED: 10 };

/** Older battles do not count here: whoever has many would never see a locked level. */
const COUNTED_DAYS = 3;

export function accessTo(level: "INTERMEDIATE" | "ADVANCED", user: User) {
  // An upcoming battle starts in the future and so meets the date condition as well; only the
  // status check keeps it from counting before it has begun.
  const joined = battles().filter(
    (battle) =>
      takesPart(battle, user) &&
      statusOf(battle) !== "UPCOMING" &&
      battle.startsAt > now() - COUNTED_DAYS * DAY,
  ).length;
  // With three battles joined, INTERMEDIATE needs 2 more and ADVANCED 7. The floor keeps a surplus
  // from turning negative, since only exactly 0 unlocks.
  const needed = Math.max(0, BATTLES_TO_UNLOCK[level] - joined);
  return {
    unlocked: needed === 0,
    unlock_reason: needed === 0 ? "BATTLES_JOINED" : null,
    battles_joined: joined,
    battles_needed: needed,
    price: 9.99,
  };
}

/** Each scenario opens the next one of its level. */
export function scenariosFor(user: User): Scenario[] {
  const records = practicesOf(user).map(practiceRecord);
  // Carried from one task to the next, so the tasks must be visited in the order of TASKS.
  let isOpen = false;
  return TASKS.map(({ code, ...task }) => {
    const own = records.filter((record) => record.scenario_id === task.id);
    const isPassed = own.some((record) => record.status === "PASS");
    const isFirst = task.sequence_order === 1;
    // The first scenario of a level ignores the one before it, which belongs to another level:
    // beginners start freely, the others need enough battles.
    const isUnlocked = isFirst
      ? task.skill_level === "BEGINNER" || accessTo(task.skill_level, user).unlocked
      : isOpen;
    // Both are needed: a passed scenario that is locked itself does not open the next.
    isOpen = isUnlocked && isPassed;
    // Without attempts the maximum is -Infinity, and with ungraded ones only it is -1. Neither is
    // a place in GRADES, so the best grade becomes null.
    const best = Math.max(...own.map((record) => GRADES.indexOf(record.grade ?? "")));
    return {
      ...task,
      is_unlocked: isUnlocked,
      is_passed: isPassed,
      best_grade: GRADES[best] ?? null,
      total_attempts: own.length,
    };
  });
}

/**
 * Averages the places in GRADES and leaves ungraded records out. A, C and D are 4, 2 and 1, on
 * average 2.33, which gives a C; halves round up, so A and B give an A.
 */
export function averageGrade(records: ScenarioAttempt[]): string | null {
  const grades = records.flatMap(({ grade }) => (grade ? [GRADES.indexOf(grade)] : []));
  if (grades.length === 0) return null;
  return GRADES[Math.round(grades.reduce((sum, grade) => sum + grade, 0) / grades.length)] ?? null;
}
