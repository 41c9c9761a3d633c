/*
 * Drives a solo mission through the HTTP API from purchase to its end by moving the server's
 * clock. No trade is sent: the figures come from the attempt and the time alone.
 */
import { expect, test } from "vitest";
import { createApp } from "../app";
import { createSession } from "../auth";
import { DEMO_EMAIL, findUser } from "../users";

test("a mission that was joined and started trades by itself until its time is up", async () => {
  const app = await createApp();
  await app.inject({ method: "POST", url: "/control/reset", payload: {} });
  const user = findUser(DEMO_EMAIL);
  const headers = { authorization: `Bearer ${user && createSession(user).access_token}` };
  const call = async (method: "GET" | "POST", path: string, payload?: object) =>
    (await app.inject({ method, url: `/api/missions/${path}`, payload, headers })).json();
  const wait = (minutes: number) =>
    app.inject({ method: "POST", url: "/control/clock", payload: { advance: minutes * 60_000 } });

  const { id } = await call("POST", "purchase", { mission_id: "steady-hands" });
  expect(await call("POST", "purchase", { mission_id: "steady-hands" })).toHaveProperty("errors");
  expect(await call("POST", "start", { attempt_id: id })).toMatchObject({ status: "IN_PROGRESS" });

  // Trades are at most about 26 minutes apart here (240 / 14 * 1.5), so 40 minutes hold at least
  // one.
  await wait(40);
  const early = await call("GET", `attempts/${id}/progress`);
  expect(early.total_trades).toBeGreaterThan(0);
  expect(early.time_remaining_seconds).toBeLessThanOrEqual(200 * 60);

  await wait(200);
  // `call` reads this same object at each request, so later calls carry a session made after the
  // clock moved.
  headers.authorization = `Bearer ${user && createSession(user).access_token}`;
  const [latest] = await call("GET", "completed?limit=1");
  expect(latest).toMatchObject({ id, time_remaining_seconds: null });
  expect(latest.winning_trades + latest.losing_trades).toBe(latest.total_trades);
});
