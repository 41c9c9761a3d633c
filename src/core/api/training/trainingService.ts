/*
 * Calls the training endpoints for sessions, scenarios, attempts, videos, level access and
 * summaries, and runs the answers that have a reader through it. In calls wrapped in orNull, a
 * failed request yields null instead of a rejection, and orNull's config must be handed on to the
 * request. The level checks and the summary count replace that null with a fallback of their own.
 */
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

/**
 * The part that both upper levels share; ALL_LOCKED adds only battles_needed to it.
 */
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
    return this.http
      .post("training/join", { skill_level: level }, { staysOnPage: false })
      .then(trainingSession);
  }

  /**
   * A failed request also ends as null, so null does not prove that no session is running.
   */
  getActiveSession() {
    return orNull((config) => this.http.get("training/active", config).then(trainingSession));
  }

  listScenarios(level?: SkillLevel) {
    return this.http.get(createQueryLink("training/scenarios", { level })).then(listOf(scenario));
  }

  getProgression() {
    return this.http.get("training/scenarios/progression").then(scenarioProgression);
  }

  /**
   * Needs a non-empty id: idOrNone lets a scenario through without one, and the path would then
   * lack that segment.
   */
  startScenario(scenarioId: Id) {
    return this.http.post<unknown>(
      `training/scenarios/${encodeURIComponent(scenarioId)}/start`,
      {},
      { staysOnPage: false },
    );
  }

  getActiveAttempt() {
    return orNull((config) =>
      this.http.get("training/scenarios/attempts/active", config).then(scenarioAttempt),
    );
  }

  getScenarioAttemptHistory(limit = 20) {
    const path = createQueryLink("training/scenarios/attempts/history", { limit });
    return this.http.get(path).then(listOf(scenarioAttempt));
  }

  getScenarioJourneyAnalysis() {
    return this.http.get("training/scenarios/journey-analysis", { staysOnPage: true }).then(journeyAnalysis);
  }

  /**
   * The level travels as skill_level here, but as level in listScenarios.
   */
  getVideos(level: SkillLevel, language: string) {
    return this.http
      .get(createQueryLink("training/videos", { skill_level: level, language }))
      .then(listOf(trainingVideo));
  }

  /**
   * The assumption steps in only when there is no answer at all; an answer that was read is
   * returned as it is, never merged with ALL_LOCKED.
   */
  async getLevelAccessStatus() {
    return (
      (await orNull((config) => this.http.get("training/purchase/status", config).then(levelAccessStatus))) ??
      ALL_LOCKED
    );
  }

  async isLevelUnlocked(level: SkillLevel) {
    const answer = await orNull((config) =>
      this.http.get<{ unlocked: boolean }>(`training/scenarios/levels/${level}/unlocked`, config),
    );
    // With ?? a false from the back end stands, even for "BEGINNER"; || would turn that one into
    // true.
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

  /**
   * The answer is dropped, but a failure still rejects, as orNull is not used here.
   */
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
    return orNull((config) => this.http.get<unknown>(`training/summary/${encodeURIComponent(id)}`, config));
  }

  /**
   * Posts to the same path that getSavedSummary reads, so the verb alone tells generating from
   * fetching.
   */
  generateSummary(id: Id) {
    return orNull((config) =>
      this.http.post<unknown>(`training/summary/${encodeURIComponent(id)}`, {}, config),
    );
  }

  /** How many were written. */
  async processMissingSummaries() {
    return (
      (await orNull((config) => this.http.post<number>("training/process-missing-summaries", {}, config))) ??
      0
    );
  }
}

export const trainingService = new TrainingService();
