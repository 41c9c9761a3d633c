/*
 * Pins the method, path and JSON body of the requests that MissionService sends, and how it treats
 * a failing transport. Each row of the table pairs an expected request line with the call that has
 * to produce it.
 */
import { expect, test } from "vitest";
import { requestsOf } from "../../../testing/sentRequests";
import { AuthHttpService, HttpService } from "../../http/httpService";
import { MissionService } from "./missionService";

test.each<[string, (service: MissionService) => Promise<unknown>]>([
  ['POST /missions/purchase {"mission_id":7}', (s) => s.purchaseMission(7)],
  ['POST /missions/start {"attempt_id":"a1"}', (s) => s.startMission("a1")],
  ["GET /missions/attempts/a1/progress", (s) => s.getMissionProgress("a1")],
  [
    'POST /mission-feedback {"mission_attempt_id":"a1","feedback":" Fair. "}',
    (s) => s.submitMissionFeedback("a1", " Fair. "),
  ],
  ['PUT /mission-feedback/f1 {"feedback":"Fair."}', (s) => s.updateMissionFeedback("f1", "Fair.")],
  ["GET /mission-feedback/by-attempt/a1", (s) => s.getMyFeedbackByAttempt("a1")],
])("%s", async (expected, call) => {
  // The whole list is compared, so a call that sends a second request fails as well.
  expect(await requestsOf((http) => call(new MissionService(http)))).toEqual([expected]);
});

test("feedback that cannot be fetched counts as none", async () => {
  // Both calls meet the same failure: the feedback lookup goes through orNull and yields null,
  // while the list of active missions lets the error through.
  const failing = new HttpService({ request: () => Promise.reject(new Error("404")) });
  const service = new MissionService(new AuthHttpService(failing));
  await expect(service.getMyFeedbackByAttempt("a1")).resolves.toBeNull();
  await expect(service.getActiveMissions()).rejects.toThrow("404");
});
