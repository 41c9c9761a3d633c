import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { orNull } from "../orNull";
import type {
  Id,
  LevelAccessStatus,
  Scenario,
  ScenarioAttempt,
  ScenarioJourneyAnalysis,
  ScenarioProgression,
  SkillLevel,
  TrainingSession,
  TrainingVideo,
} from "./types";

const LOCKED = { unlocked: false, unlock_reason: null, battles_joined: 0, price: 9.99 };

/** What is assumed of the upper levels while the back end does not tell. */
const ALL_LOCKED: LevelAccessStatus = {
  intermediate: { ...LOCKED, battles_needed: 5 },
  advanced: { ...LOCKED, battles_needed: 10 },
};

/** The training camp's videos, and practice scenarios with their coach. */
export class TrainingService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  joinTraining(level: SkillLevel = "BEGINNER") {
    return this.http.post<TrainingSession>("training/join", { skill_level: level });
  }

  getActiveSession() {
    return orNull(this.http.get<TrainingSession>("training/active"));
  }

  listScenarios(level?: SkillLevel) {
    return this.http.get<Scenario[]>(createQueryLink("training/scenarios", { level }));
  }

  getProgression() {
    return this.http.get<ScenarioProgression>("training/scenarios/progression");
  }

  startScenario(scenarioId: Id) {
    return this.http.post<unknown>(`training/scenarios/${encodeURIComponent(scenarioId)}/start`, {});
  }

  getActiveAttempt() {
    return orNull(this.http.get<ScenarioAttempt>("training/scenarios/attempts/active"));
  }

  getScenarioAttemptHistory(limit = 20) {
    const path = createQueryLink("training/scenarios/attempts/history", { limit });
    return this.http.get<ScenarioAttempt[]>(path);
  }

  getScenarioJourneyAnalysis() {
    return this.http.get<ScenarioJourneyAnalysis>("training/scenarios/journey-analysis");
  }

  getVideos(level: SkillLevel, language: string) {
    return this.http.get<TrainingVideo[]>(
      createQueryLink("training/videos", { skill_level: level, language }),
    );
  }

  async getLevelAccessStatus() {
    return (await orNull(this.http.get<LevelAccessStatus>("training/purchase/status"))) ?? ALL_LOCKED;
  }

  async isLevelUnlocked(level: SkillLevel) {
    const answer = await orNull(
      this.http.get<{ unlocked: boolean }>(`training/scenarios/levels/${level}/unlocked`),
    );
    return answer?.unlocked ?? level === "BEGINNER";
  }

  suggestSkillLevel() {
    return this.http.get<unknown>("training/suggest-skill-level");
  }

  getSessionHistory(limit = 10) {
    return this.http.get<unknown>(createQueryLink("training/history", { limit }));
  }

  exitTraining() {
    return this.http.post<unknown>("training/exit", {});
  }

  async logAction(action: object) {
    await this.http.post("training/actions", action);
  }

  completeTutorial() {
    return this.http.post<unknown>("training/tutorial/complete", {});
  }

  getJourneyAnalysis() {
    return this.http.get<unknown>("training/journey-analysis");
  }

  getSavedSummary(id: Id) {
    return orNull(this.http.get<unknown>(`training/summary/${encodeURIComponent(id)}`));
  }

  generateSummary(id: Id) {
    return orNull(this.http.post<unknown>(`training/summary/${encodeURIComponent(id)}`, {}));
  }

  /** How many were written. */
  async processMissingSummaries() {
    return (await orNull(this.http.post<number>("training/process-missing-summaries", {}))) ?? 0;
  }
}

export const trainingService = new TrainingService();
