/*
 * Tests the training service at two points: the exact requests of three calls, including the
 * default level on joining, and what it assumes when requests fail. For the latter the client
 * rejects every request, so the results can only come from the service's own fallbacks.
 */
import { expect, test } from "vitest";
import { requestsOf } from "../../../testing/sentRequests";
import { AuthHttpService, HttpService } from "../../http/httpService";
import { TrainingService } from "./trainingService";

test.each<[string, (service: TrainingService) => Promise<unknown>]>([
  ['POST /training/join {"skill_level":"BEGINNER"}', (s) => s.joinTraining()],
  ["GET /training/scenarios?level=ADVANCED", (s) => s.listScenarios("ADVANCED")],
  ["POST /training/scenarios/12/start {}", (s) => s.startScenario(12)],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new TrainingService(http)))).toEqual([expected]);
});

test("while the back end is silent, both upper levels count as locked", async () => {
  const failing = new HttpService({ request: () => Promise.reject(new Error("down")) });
  const service = new TrainingService(new AuthHttpService(failing));
  expect(await service.getLevelAccessStatus()).toMatchObject({
    intermediate: { unlocked: false, battles_needed: 5, price: 9.99 },
    advanced: { unlocked: false, battles_needed: 10, price: 9.99 },
  });
  // With no answer, the result rests on the comparison with "BEGINNER": true here, false for the
  // level below.
  expect(await service.isLevelUnlocked("BEGINNER")).toBe(true);
  expect(await service.isLevelUnlocked("ADVANCED")).toBe(false);
});
