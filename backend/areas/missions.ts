/*
 * Lets a user take up missions, start them, follow them and comment on them afterwards. Purchase
 * stores an attempt without a start time, start stamps it and gives it a battle code, and feedback
 * is accepted once the attempt is no longer active. The handlers change the stored attempt objects
 * in place. They look attempts up among the user's own, so another user's id is answered like an
 * unknown one.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { Mission, MissionFeedback, MissionProgress } from "../../src/core/api/missions/types";
import { now } from "../clock";
import { endpoint, wholeNumber } from "../endpoint";
import { fail, found } from "../errors";
import type { Random } from "../random";
import {
  type Attempt,
  attemptRecord,
  attempts,
  isActive,
  MISSIONS,
  newCode,
  progressOf,
  stateOf,
} from "../solo/missions";
import type { User } from "../users";
import { seeded } from "../world";

/**
 * The factory hands back the generator itself; ids and skills are taken from it in turn, so the
 * order of the draws decides the values.
 */
const draw = seeded("new mission attempts", (random: Random) => random);

/**
 * Length is measured without the surrounding spaces, so 19 letters padded with blanks are refused.
 * The text itself is passed on untrimmed.
 */
const feedbackText = z.string().refine((text) => text.trim().length >= 20 && text.trim().length <= 300, {
  message: "must hold 20 to 300 characters",
});

/** Missions, the user's attempts at them, and feedback on attempts that are over. */
export default function missions(app: FastifyInstance): void {
  // Missions are compared as objects, which works because a purchase stores the very entry of
  // MISSIONS in the attempt.
  endpoint(app, "GET missions/available", {}, ({ user }): Mission[] =>
    MISSIONS.map((mission) => ({
      ...mission,
      user_attempts_count: attemptsOf(user).filter((one) => one.mission === mission).length,
    })),
  );
  endpoint(app, "GET missions/active", {}, ({ user }) =>
    attemptsOf(user).filter(isActive).map(attemptRecord),
  );
  // Sorting comes before the limit, so the limit keeps the latest endings. An attempt without
  // ended_at counts as an empty string and goes last.
  endpoint(
    app,
    "GET missions/completed",
    { query: z.strictObject({ limit: wholeNumber }) },
    ({ user, query }) =>
      attemptsOf(user)
        .filter((attempt) => !isActive(attempt))
        .map(attemptRecord)
        .sort((a, b) => (b.ended_at ?? "").localeCompare(a.ended_at ?? ""))
        .slice(0, query.limit),
  );

  endpoint(
    app,
    "POST missions/purchase",
    { body: z.strictObject({ mission_id: z.string() }) },
    ({ user, body }) => {
      const mission = found(
        MISSIONS.find(({ id }) => id === body.mission_id),
        "Mission",
      );
      // Only free missions can be taken here: Number turns a fee such as "0.00" into 0, which
      // passes, while "25" is refused.
      if (!mission.is_available || Number(mission.entry_fee) > 0)
        return fail(400, "This mission is not available");
      // Earlier attempts serve twice: an active one blocks the purchase, and their count numbers
      // the new one, so after two finished attempts the next is number 3.
      const earlier = attemptsOf(user).filter((one) => one.mission === mission);
      if (earlier.some(isActive)) return fail(400, "You have already joined this mission");
      const attempt: Attempt = {
        id: draw().uuid(),
        userId: user.userId,
        mission,
        number: earlier.length + 1,
        startedAt: null,
        battleCode: null,
        skill: draw().number(-1, 2),
      };
      attempts().push(attempt);
      return attemptRecord(attempt);
    },
  );
  endpoint(
    app,
    "POST missions/start",
    { body: z.strictObject({ attempt_id: z.string() }) },
    ({ user, body }) => {
      const attempt = attemptOf(user, body.attempt_id);
      // A second start would reset the clock and replace the battle code, so it is refused.
      if (attempt.startedAt !== null) return fail(400, "This mission has already been started");
      attempt.startedAt = now();
      attempt.battleCode = newCode(attempt.id);
      return attemptRecord(attempt);
    },
  );
  endpoint(app, "GET missions/attempts/:id/progress", {}, ({ user, params }): MissionProgress => {
    const { figures, endsAt } = stateOf(attemptOf(user, params.id));
    // Without figures the percentage is null, not 0, which would read as a real result.
    return { ...progressOf(figures, endsAt), pnl_percent: figures?.pnlPercent ?? null };
  });

  endpoint(app, "GET mission-feedback/by-attempt/:id", {}, ({ user, params }): MissionFeedback | null => {
    const { feedback } = attemptOf(user, params.id);
    return feedback ? { id: feedback.id, feedback: feedback.text } : null;
  });
  endpoint(
    app,
    "POST mission-feedback",
    { body: z.strictObject({ mission_attempt_id: z.string(), feedback: feedbackText }) },
    ({ user, body }) => {
      const attempt = attemptOf(user, body.mission_attempt_id);
      // One feedback per attempt, and not before it is over; later changes go through the PUT
      // route below.
      if (isActive(attempt) || attempt.feedback) return fail(400, "Feedback is not possible here");
      attempt.feedback = { id: draw().uuid(), text: body.feedback };
    },
  );
  endpoint(
    app,
    "PUT mission-feedback/:id",
    { body: z.strictObject({ feedback: feedbackText }) },
    ({ user, params, body }) => {
      const { feedback } = found(
        attemptsOf(user).find((one) => one.feedback?.id === params.id),
        "Feedback",
      );
      // Only the text is replaced, so the feedback keeps its id.
      if (feedback) feedback.text = body.feedback;
    },
  );
}

function attemptsOf(user: User): Attempt[] {
  return attempts().filter((attempt) => attempt.userId === user.userId);
}

function attemptOf(user: User, id: string | undefined): Attempt {
  return found(
    attemptsOf(user).find((attempt) => attempt.id === id),
    "Attempt",
  );
}
