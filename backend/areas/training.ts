/*
 * Offers training videos, lets users join a level and start practice scenarios, and sums up their
 * attempts. Joining stores a session for the user, and starting a scenario requires that session,
 * an unlocked scenario and no other running attempt. A start adds a practice to the shared list.
 * History, progression and analysis are worked out on each request from the user's practices,
 * turned into records by practiceRecord.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type {
  ScenarioJourneyAnalysis,
  ScenarioProgression,
  TrainingVideo,
} from "../../src/core/api/training/types";
import { now } from "../clock";
import { endpoint, wholeNumber } from "../endpoint";
import { fail, found } from "../errors";
import { ORIGIN } from "../origin";
import type { Random } from "../random";
import {
  accessTo,
  averageGrade,
  practiceRecord,
  practices,
  practicesOf,
  scenariosFor,
  TASKS,
} from "../solo/scenarios";
import type { User } from "../users";
import { seeded } from "../world";

/**
 * Hands out the generator itself, so that joining and starting draw from one shared sequence.
 */
const draw = seeded("new practices", (random: Random) => random);

/** The practice arena that each user has joined, by user id. */
const sessions = seeded("training sessions", () => new Map<string, { battle_code: string }>());

/**
 * Serves as the check on input and, through z.infer, as the key type of VIDEOS; a new level needs
 * an entry there too.
 */
const level = z.enum(["BEGINNER", "INTERMEDIATE", "ADVANCED"]);

/**
 * Order matters: the position of an entry decides its id, host and picture, so inserting one in
 * the middle shifts those of all that follow in its level.
 */
const VIDEOS: Record<z.infer<typeof level>, [title: string, description: string][]> = {
  BEGINNER: [
    ["What moves a price", "Supply, demand and the news between them."],
    ["Your first order", "Market, limit and stop orders, one by one."],
    ["Reading a candle", "Open, high, low, close: what a single bar tells."],
    ["The cost of a trade", ""],
    ["Why small positions win", "How much to risk, and why it decides more than your entry."],
  ],
  INTERMEDIATE: [
    ["Trends and ranges", "Two kinds of market that ask for opposite habits."],
    ["Support that holds", "Where buyers waited before, and when they no longer do."],
    ["A plan for every trade", "Entry, exit and the reason for both, written down beforehand."],
  ],
  ADVANCED: [
    ["Markets that move together", "Correlation, and the risk you take twice without noticing."],
    ["Trading around news", "Spreads, gaps and the ten minutes after a surprise."],
  ],
};

/**
 * Derives everything but the texts from level and position. The third beginner video (index 2)
 * gets the id "beginner-3", "vimeo", the video_id "70000003" and cover 10, which is 2 plus the 8
 * letters of the key. The video_id starts over in each level, so only id tells videos of different
 * levels apart.
 */
const video = (
  key: z.infer<typeof level>,
  [title, description]: [string, string],
  index: number,
): TrainingVideo => ({
  id: `${key.toLowerCase()}-${index + 1}`,
  title,
  description,
  video_provider: index % 2 ? "youtube" : "vimeo",
  video_id: `${70_000_001 + index}`,
  // Of some the client has to find the picture itself.
  thumbnail_url: index < 2 ? "" : `${ORIGIN}/media/covers/${index + key.length}.svg`,
});

/** Training videos, practice scenarios and the coach that looks back on them. */
export default function training(app: FastifyInstance): void {
  endpoint(
    app,
    "GET training/videos",
    { query: z.strictObject({ skill_level: level, language: z.string().regex(/^[a-z]{2}(-[a-z]+)?$/) }) },
    ({ query }) => VIDEOS[query.skill_level].map((texts, index) => video(query.skill_level, texts, index)),
  );

  endpoint(app, "POST training/join", { body: z.strictObject({ skill_level: level }) }, ({ user, body }) => {
    // BEGINNER is open to everybody and is let through without asking accessTo.
    if (body.skill_level !== "BEGINNER" && !accessTo(body.skill_level, user).unlocked)
      return fail(403, "This level is locked");
    // "P" and the first seven characters of a uuid make a code of eight characters.
    const session = { battle_code: `P${draw().uuid().slice(0, 7).toUpperCase()}` };
    // One session for each user: joining again replaces the former code. The level is not kept
    // with it.
    sessions().set(user.userId, session);
    return session;
  });
  endpoint(app, "GET training/active", {}, ({ user }) => sessions().get(user.userId) ?? null);
  endpoint(app, "GET training/purchase/status", {}, ({ user }) => ({
    intermediate: accessTo("INTERMEDIATE", user),
    advanced: accessTo("ADVANCED", user),
  }));

  endpoint(
    app,
    "GET training/scenarios",
    { query: z.strictObject({ level: level.optional() }) },
    ({ user, query }) =>
      scenariosFor(user).filter((scenario) => !query.level || scenario.skill_level === query.level),
  );
  // The checks run from the scenario itself to the state of the user, and nothing is stored until
  // all have passed.
  endpoint(app, "POST training/scenarios/:id/start", {}, ({ user, params }) => {
    const task = found(
      TASKS.find(({ id }) => id === params.id),
      "Scenario",
    );
    if (!sessions().has(user.userId)) return fail(400, "Join the training first");
    // A scenario that is absent from the user's own list counts as locked as well.
    if (!scenariosFor(user).find(({ id }) => id === task.id)?.is_unlocked)
      return fail(403, "This scenario is locked");
    // Keeps the rule that a user has at most one running attempt, on which activeAttempt relies
    // when it takes the first match.
    if (activeAttempt(user)) return fail(400, "Another scenario is still running");
    // The attempt number is counted before the new practice is in the list, hence the + 1: after
    // two attempts at a task the next is number 3. Tasks are compared by identity, so task has to
    // be the object from TASKS and not a copy.
    practices().unshift({
      id: draw().uuid(),
      userId: user.userId,
      task,
      number: practicesOf(user).filter((one) => one.task === task).length + 1,
      startedAt: now(),
      skill: draw().number(-0.5, 2),
    });
  });
  endpoint(app, "GET training/scenarios/attempts/active", {}, ({ user }) => activeAttempt(user) ?? null);
  endpoint(
    app,
    "GET training/scenarios/attempts/history",
    { query: z.strictObject({ limit: wholeNumber }) },
    ({ user, query }) => practicesOf(user).map(practiceRecord).slice(0, query.limit),
  );
  endpoint(app, "GET training/scenarios/progression", {}, ({ user }) => progressionOf(user));
  endpoint(app, "GET training/scenarios/journey-analysis", {}, ({ user }) => analysisOf(user));
}

/**
 * A new practice is stored without a status. practiceRecord supplies it, so the practices have to
 * be turned into records before they can be searched.
 */
function activeAttempt(user: User) {
  return practicesOf(user)
    .map(practiceRecord)
    .find(({ status }) => status === "IN_PROGRESS");
}

/**
 * Attempts that came to a result, passed or not. Running and abandoned ones are left out and so
 * affect neither grades nor totals.
 */
function finished(user: User) {
  return practicesOf(user)
    .map(practiceRecord)
    .filter(({ status }) => status !== "IN_PROGRESS" && status !== "ABANDONED");
}

function progressionOf(user: User): ScenarioProgression {
  const records = finished(user);
  const scenarios = scenariosFor(user);
  // With isPassed it counts the passed scenarios of a level, without it all of them. These are
  // scenarios, not attempts, so passing one twice counts once.
  const count = (key: z.infer<typeof level>, isPassed?: boolean) =>
    scenarios.filter((one) => one.skill_level === key && (!isPassed || one.is_passed)).length;
  const intermediate = accessTo("INTERMEDIATE", user);
  const advanced = accessTo("ADVANCED", user);
  // Training time is added up in seconds and rounded once at the end: three attempts of 20 seconds
  // make 1 minute, where rounding each would give 0. A missing duration counts as 0.
  return {
    beginner_scenarios_passed: count("BEGINNER", true),
    beginner_scenarios_total: count("BEGINNER"),
    beginner_unlocked: true,
    intermediate_scenarios_passed: count("INTERMEDIATE", true),
    intermediate_scenarios_total: count("INTERMEDIATE"),
    intermediate_unlocked: intermediate.unlocked,
    intermediate_access: intermediate,
    advanced_scenarios_passed: count("ADVANCED", true),
    advanced_scenarios_total: count("ADVANCED"),
    advanced_unlocked: advanced.unlocked,
    advanced_access: advanced,
    avg_grade_letter: averageGrade(records),
    total_training_time_minutes: Math.round(
      records.reduce((sum, record) => sum + (record.duration_seconds ?? 0), 0) / 60,
    ),
    total_violations: records.reduce((sum, record) => sum + record.total_violations, 0),
  };
}

function analysisOf(user: User): ScenarioJourneyAnalysis {
  const records = finished(user);
  // Share of attempts in percent, and 0 without attempts, which avoids dividing by zero. It
  // decides the rating below: 3 of 4 passed is 75 and "Proficient", 2 of 5 is 40 and just
  // "Competent", 1 of 3 is "Developing".
  const passRate = records.length
    ? (records.filter(({ status }) => status === "PASS").length / records.length) * 100
    : 0;
  // The first open scenario that is not passed yet, in the order of scenariosFor. When there is
  // none, the recommendation is null.
  const next = scenariosFor(user).find((scenario) => scenario.is_unlocked && !scenario.is_passed);
  // Only the counts, the rating, the pass rate, the average grade and the recommendation depend on
  // the user; the trends and the texts are the same for everybody.
  return {
    scenarios_completed: scenariosFor(user).filter((scenario) => scenario.is_passed).length,
    total_attempts: records.length,
    current_skill_rating: passRate >= 70 ? "Proficient" : passRate >= 40 ? "Competent" : "Developing",
    overall_assessment:
      "You prepare your entries well and stay calm after a gain. After a loss you trade again too soon: most of what you lost went in the ten minutes that followed one.",
    pass_rate_percent: passRate,
    avg_grade_letter: averageGrade(records),
    progress_trends: {
      grade_trend: "improving",
      pass_rate_trend: "steady",
      risk_management_trend: "declining",
    },
    key_strengths: ["Position sizes stay within your plan", "You let winning trades run"],
    focus_areas: ["Stop-loss orders that are set late", "Trades opened right after a loss"],
    next_scenario_recommendation: next?.name ?? null,
    personalized_tips: ["Write down the exit before you enter.", "After two losses, take a walk."],
    encouragement: "Your last week was your best one so far.",
  };
}
