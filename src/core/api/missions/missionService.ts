import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { orNull } from "../orNull";
import type { Id, Mission, MissionAttempt, MissionFeedback, MissionProgress } from "./types";

/** Solo trading challenges, their attempts and the feedback on them. */
export class MissionService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  /** Joined and running attempts. */
  getActiveMissions() {
    return this.http.get<MissionAttempt[]>("missions/active");
  }

  getAvailableMissions() {
    return this.http.get<Mission[]>("missions/available");
  }

  purchaseMission(missionId: Id) {
    return this.http.post<unknown>("missions/purchase", { mission_id: missionId });
  }

  startMission(attemptId: Id) {
    return this.http.post<MissionAttempt>("missions/start", { attempt_id: attemptId });
  }

  getCompletedMissions(limit = 20) {
    return this.http.get<MissionAttempt[]>(createQueryLink("missions/completed", { limit }));
  }

  getMissionProgress(attemptId: Id) {
    const path = `missions/attempts/${encodeURIComponent(attemptId)}/progress`;
    return orNull(this.http.get<MissionProgress>(path));
  }

  getMissionAttemptByBattleCode(code: string) {
    const path = `missions/attempts/by-battle-code/${encodeURIComponent(code)}`;
    return this.http.get<MissionAttempt>(path);
  }

  submitMissionFeedback(attemptId: Id, feedback: string) {
    return this.http.post<unknown>("mission-feedback", { mission_attempt_id: attemptId, feedback });
  }

  updateMissionFeedback(feedbackId: Id, feedback: string) {
    return this.http.put<unknown>(`mission-feedback/${encodeURIComponent(feedbackId)}`, { feedback });
  }

  getMyFeedbackByAttempt(attemptId: Id) {
    const path = `mission-feedback/by-attempt/${encodeURIComponent(attemptId)}`;
    return orNull(this.http.get<MissionFeedback>(path));
  }
}

export const missionService = new MissionService();
