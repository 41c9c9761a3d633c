// @vitest-environment node
import { beforeEach, expect, test } from "vitest";
import { createApp } from "./app";
import { createSession } from "./auth";
import { DEMO_EMAIL, findUser } from "./users";

const app = await createApp();

beforeEach(async () => {
  await control("reset");
});

async function control(name: string, payload: object = {}) {
  return (await app.inject({ method: "POST", url: `/control/${name}`, payload })).json();
}

async function call(method: "GET" | "POST", path: string, payload?: object, email = DEMO_EMAIL) {
  const user = findUser(email);
  if (!user) throw new Error(`No account ${email}`);
  const headers = { authorization: `Bearer ${createSession(user).access_token}` };
  const answer = await app.inject({ method, url: `/api/${path}`, payload, headers });
  if (answer.statusCode >= 400) return { status: answer.statusCode, body: answer.body };
  return answer.body ? answer.json() : undefined;
}

const running = () =>
  call("POST", "battles?page=0&size=9&sort=endDate%2Casc", { active: true, joined: true });

test("a running battle's figures agree with each other, and stand still once it is over", async () => {
  const [battle] = (await running()).content;
  await control(`battles/${battle.battle_code}/end`);

  const metrics = await call("GET", `battles/${battle.id}/participant-metrics`);
  const results = await call("GET", `battles/${battle.id}/results`);
  const mine = metrics[results.place - 1];
  expect(mine).toMatchObject({ equity: results.equity, closedPnl: results.closedPnl, openPnl: 0 });

  const { accountId } = findUser(DEMO_EMAIL) ?? {};
  const deals = await call("GET", `battles/${battle.id}/orders?accountId=${accountId}&status=closed`);
  const sum = deals.reduce((total: number, deal: { realized_pnl: number }) => total + deal.realized_pnl, 0);
  expect(sum).toBeCloseTo(results.closedPnl, 2);

  await control("clock", { advance: 3_600_000 });
  expect(await call("GET", `battles/${battle.id}/participant-metrics`)).toEqual(metrics);
  expect((await running()).content.map((one: { id: string }) => one.id)).not.toContain(battle.id);
});

test("joining costs the fee once, and only while there is room", async () => {
  const find = async (name: string) =>
    (await call("POST", "battles?page=0&size=20", { upcoming: true, name })).content[0];
  const join = async (name: string) =>
    call("POST", `battles/invitation/${(await find(name)).id}/request`, {});

  expect(await join("First Come")).toMatchObject({ status: "JOINED" });
  expect((await call("GET", "profiles")).balance).toBe(1259.5);
  expect(await find("First Come")).toMatchObject({ join_status: "JOINED" });
  expect(await join("First Come")).toMatchObject({
    status: 400,
    body: expect.stringContaining("already participating"),
  });
  expect(await join("Full House")).toMatchObject({ status: 400, body: expect.stringContaining("full") });
});

test("battles between others answer with their type, and unknown links are refused", async () => {
  const all = (await app.inject("/control/battles")).json();
  const idOf = (name: string) => all.find((one: { name: string }) => one.name === name).id;
  expect(await call("GET", `battles/${idOf("Halvorsen vs Okafor")}`)).toEqual({ status: 409, body: "DUAL" });
  expect(await call("GET", `battles/${idOf("Founders' Circle")}`)).toEqual({ status: 409, body: "PRIVATE" });
  expect(await call("GET", "battles/nonsense")).toMatchObject({ status: 400 });
});
