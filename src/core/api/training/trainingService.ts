import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { listOf } from "../answer";
import { orNull } from "../orNull";
import {
  journeyAnalysis,
  levelAccessStatus,
  scenario,
  scenarioAttempt,
  scenarioProgression,
  trainingSession,
  trainingVideo,
} from "./records";
import type { Id, LevelAccessStatus, SkillLevel } from "./types";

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
    return this.http.post("training/join", { skill_level: level }).then(trainingSession);
  }

  getActiveSession() {
    return orNull(this.http.get("training/active").then(trainingSession));
  }

  listScenarios(level?: SkillLevel) {
    return this.http.get(createQueryLink("training/scenarios", { level })).then(listOf(scenario));
  }

  getProgression() {
    return this.http.get("training/scenarios/progression").then(scenarioProgression);
  }

  startScenario(scenarioId: Id) {
    return this.http.post<unknown>(`training/scenarios/${encodeURIComponent(scenarioId)}/start`, {});
  }

  getActiveAttempt() {
    return orNull(this.http.get("training/scenarios/attempts/active").then(scenarioAttempt));
  }

  getScenarioAttemptHistory(limit = 20) {
    const path = createQueryLink("training/scenarios/attempts/history", { limit });
    return this.http.get(path).then(listOf(scenarioAttempt));
  }

  getScenarioJourneyAnalysis() {
    return this.http.get("training/scenarios/journey-analysis").then(journeyAnalysis);
  }

  getVideos(level: SkillLevel, language: string) {
    return this.http
      .get(createQueryLink("training/videos", { skill_level: level, language }))
      .then(listOf(trainingVideo));
  }

  async getLevelAccessStatus() {
    return (await orNull(this.http.get("training/purchase/status").then(levelAccessStatus))) ?? ALL_LOCKED;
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
