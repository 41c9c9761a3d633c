/*
 * Turns calls about missions into HTTP requests and passes the answers that are read through the
 * checks in records. Lookups that may find nothing go through orNull and give null on failure; the
 * other calls reject, so that the queries and mutations built on them can report the error.
 */
import { createQueryLink, HttpServiceFactory, type RequestConfig } from "../../http/httpService";
import { listOf } from "../answer";
import { orNull } from "../orNull";
import { mission, missionAttempt, missionFeedback, missionProgress, startedAttempt } from "./records";
import type { Id } from "./types";

/** Solo trading challenges, their attempts and the feedback on them. */
export class MissionService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  /** Joined and running attempts. */
  getActiveMissions(config?: RequestConfig) {
    return this.http.get("missions/active", config).then(listOf(missionAttempt));
  }

  getAvailableMissions() {
    return this.http.get("missions/available").then(listOf(mission));
  }

  purchaseMission(missionId: Id) {
    // The answer stays unknown and unread: usePurchaseMission has the free and active lists
    // fetched afresh instead.
    return this.http.post<unknown>("missions/purchase", { mission_id: missionId }, { staysOnPage: false });
  }

  startMission(attemptId: Id) {
    return this.http
      .post("missions/start", { attempt_id: attemptId }, { staysOnPage: false })
      .then(startedAttempt);
  }

  getCompletedMissions(limit = 20) {
    return this.http.get(createQueryLink("missions/completed", { limit })).then(listOf(missionAttempt));
  }

  getMissionProgress(attemptId: Id) {
    // Encoding keeps an id in one path segment: "a/b" becomes "a%2Fb".
    const path = `missions/attempts/${encodeURIComponent(attemptId)}/progress`;
    // The config comes from orNull and has to be handed on, since it carries staysOnPage. On null,
    // useMissionProgress keeps the figures it already holds.
    return orNull((config) => this.http.get(path, config).then(missionProgress));
  }

  getMissionAttemptByBattleCode(code: string) {
    const path = `missions/attempts/by-battle-code/${encodeURIComponent(code)}`;
    // Without orNull, a code that cannot be looked up rejects.
    return this.http.get(path).then(missionAttempt);
  }

  submitMissionFeedback(attemptId: Id, feedback: string) {
    return this.http.post<unknown>("mission-feedback", { mission_attempt_id: attemptId, feedback });
  }

  updateMissionFeedback(feedbackId: Id, feedback: string) {
    return this.http.put<unknown>(`mission-feedback/${encodeURIComponent(feedbackId)}`, { feedback });
  }

  getMyFeedbackByAttempt(attemptId: Id) {
    const path = `mission-feedback/by-attempt/${encodeURIComponent(attemptId)}`;
    return orNull((config) => this.http.get(path, config).then(missionFeedback));
  }
}

export const missionService = new MissionService();
