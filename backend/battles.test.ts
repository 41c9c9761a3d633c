/*
 * Runs the whole app in memory and checks the battles through its HTTP routes and the chat socket.
 * Two helpers carry the requests: one turns the knobs under /control, such as the clock, a reset
 * or the end of a battle, the other calls /api as a signed-in user. The tests share a single app
 * and therefore its world, which is why that world is reset before each of them. The names and
 * numbers they expect come from the fixed plans, so changing a plan can break a test here.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createApp } from "./app";
import { createSession } from "./auth";
import { keepBattlesComing } from "./battles/newBattles";
import { DEMO_EMAIL, findUser } from "./users";

const app = await createApp();

beforeEach(async () => {
  // Tests move the clock, end battles and spend money in the one shared app, so without the reset
  // the result of a test would depend on those run before it.
  await control("reset");
});

async function control(name: string, payload: object = {}) {
  return (await app.inject({ method: "POST", url: `/control/${name}`, payload })).json();
}

/**
 * Opens a new session for the account on each request. Answers from 400 up come back as status and
 * raw text instead of throwing, so a test can compare refusals like ordinary values. An empty body
 * gives undefined, since parsing it as JSON would throw.
 */
async function call(method: "GET" | "POST", path: string, payload?: object, email = DEMO_EMAIL) {
  const user = findUser(email);
  if (!user) throw new Error(`No account ${email}`);
  const headers = { authorization: `Bearer ${createSession(user).access_token}` };
  const answer = await app.inject({ method, url: `/api/${path}`, payload, headers });
  if (answer.statusCode >= 400) return { status: answer.statusCode, body: answer.body };
  return answer.body ? answer.json() : undefined;
}

/**
 * The %2C in the sort is an encoded comma: field first, then direction. The soonest to end comes
 * first.
 */
const running = () =>
  call("POST", "battles?page=0&size=9&sort=endDate%2Casc", { active: true, joined: true });

test("a running battle's figures agree with each other, and stand still once it is over", async () => {
  const [battle] = (await running()).content;
  await control(`battles/${battle.battle_code}/end`);

  const metrics = await call("GET", `battles/${battle.id}/participant-metrics`);
  const results = await call("GET", `battles/${battle.id}/results`);
  // Places count from 1 and the metrics are listed by rank, so place 3 is found at index 2.
  const mine = metrics[results.place - 1];
  // After the bell nothing is open any more: what was open has become a closed deal, hence the 0.
  expect(mine).toMatchObject({ equity: results.equity, closedPnl: results.closedPnl, openPnl: 0 });

  const { accountId } = findUser(DEMO_EMAIL) ?? {};
  const deals = await call("GET", `battles/${battle.id}/orders?accountId=${accountId}&status=closed`);
  // Each deal is rounded to cents by itself. Adding them up leaves floating point noise, so the
  // sum is compared to two decimals and not exactly.
  const sum = deals.reduce((total: number, deal: { realized_pnl: number }) => total + deal.realized_pnl, 0);
  expect(sum).toBeCloseTo(results.closedPnl, 2);

  // An hour in milliseconds. The figures are worked out anew from the clock on each request, so
  // equal metrics show that the time is capped at the battle's end.
  await control("clock", { advance: 3_600_000 });
  expect(await call("GET", `battles/${battle.id}/participant-metrics`)).toEqual(metrics);
  expect((await running()).content.map((one: { id: string }) => one.id)).not.toContain(battle.id);
});

test("joining costs the fee once, and only while there is room", async () => {
  // Part of a name is enough here: "First Come" finds "First Come, First Served".
  const find = async (name: string) =>
    (await call("POST", "battles?page=0&size=20", { upcoming: true, name })).content[0];
  const join = async (name: string) =>
    call("POST", `battles/invitation/${(await find(name)).id}/request`, {});

  expect(await join("First Come")).toMatchObject({ status: "JOINED" });
  // The plan fixes the fee at 25, so this is the demo account's starting balance less one fee.
  // With a fee drawn by lot the exact figure could not be expected.
  expect((await call("GET", "profiles")).balance).toBe(1259.5);
  expect(await find("First Come")).toMatchObject({ join_status: "JOINED" });
  expect(await join("First Come")).toMatchObject({
    status: 400,
    body: expect.stringContaining("already participating"),
  });
  // The plan gives this battle 10 traders and a maximum of 10, without the demo account, so no
  // place is left.
  expect(await join("Full House")).toMatchObject({ status: 400, body: expect.stringContaining("full") });
});

test("battles between others answer with their type, and unknown links are refused", async () => {
  const all = (await app.inject("/control/battles")).json();
  const idOf = (name: string) => all.find((one: { name: string }) => one.name === name).id;
  // The demo account has no part in this battle. The body of the 409 is the bare type and not a
  // message, which tells a duel from a private battle.
  expect(await call("GET", `battles/${idOf("Halvorsen vs Okafor")}`)).toEqual({ status: 409, body: "DUAL" });
  expect(await call("GET", `battles/${idOf("Founders' Circle")}`)).toEqual({ status: 409, body: "PRIVATE" });
  expect(await call("GET", "battles/nonsense")).toMatchObject({ status: 400 });
});

test("a world left to itself for weeks still has battles to show", async () => {
  // The second jump goes well past the last planned start, nine days in, so by then the planned
  // battles to come have begun and the lists depend on the added ones.
  for (const days of [3, 20]) {
    await control("clock", { advance: days * 86_400_000 });
    // Called by hand right after the jump, so that the lists below are read after the gaps are
    // filled.
    keepBattlesComing();
    expect((await running()).content.length).toBeGreaterThanOrEqual(3);
    const upcoming = (joined: boolean) => call("POST", "battles?page=0&size=9", { upcoming: true, joined });
    // Nine is both the page size and the number of joined battles to come that are kept up, so the
    // page is exactly full.
    expect((await upcoming(true)).content).toHaveLength(9);
    expect((await upcoming(false)).content).not.toHaveLength(0);
  }
});

test("the winner of a battle gets the prize, once", async () => {
  const battle = (await app.inject("/control/battles"))
    .json()
    .find((one: { name: string }) => one.name === "Duel at Dusk");
  const people = async () =>
    (await call("GET", "ranking/leaderboard")) as { id: string; tierPoints: number }[];
  // Points are noted before the end, as the test looks at the gain and not at the total.
  const before = new Map((await people()).map(({ id, tierPoints }) => [id, tierPoints]));
  await control(`battles/${battle.id}/end`);
  // Ending it a second time must change nothing: prizes are paid when the announced status
  // changes, and that happens once.
  await control(`battles/${battle.id}/end`);

  const [winner] = await call("GET", `battles/${battle.id}/participant-metrics`);
  // Two traders at a fee of 100 make a pot of 200. With room for two there is one prize place,
  // whose 80 per cent is scaled up to the whole pot.
  expect(winner.userInfo.battleReward).toBe(200);
  const points = (await people()).find(({ id }) => id === winner.pzqUserId)?.tierPoints;
  // The first place is worth 120 reward points, and half of that, 60, goes to the tier points.
  expect(points).toBe((before.get(winner.pzqUserId) ?? 0) + 60);
});

test("a chat answers what it knows, and survives what it does not", async () => {
  const user = findUser(DEMO_EMAIL);
  if (!user) throw new Error("No demo account");
  // Silences the warnings and counts them: two of the four frames below are expected to cause one.
  const refused = vi.spyOn(console, "warn").mockImplementation(() => {});
  await app.ready();
  const { content } = await running();
  const socket = await app.injectWS(`/ws/chat/${content[0].id}?token=${createSession(user).access_token}`);
  const answers: unknown[] = [];
  socket.on("message", (data: Buffer) => answers.push(JSON.parse(data.toString())));
  // In turn: no object at all, an object without content, a proper message and a ping. The ping
  // goes last, so its pong shows that the frames before it have been dealt with.
  for (const frame of ["null", '{"text":"hi"}', '{"content":"hi"}', '{"type":"ping"}']) socket.send(frame);
  await vi.waitFor(() => expect(answers.at(-1)).toEqual({ type: "pong" }));
  // The answer just before the pong is the message, so the two bad frames were given no answer
  // after it.
  expect(answers.at(-2)).toMatchObject({ content: "hi", sender: user.username });
  expect(refused).toHaveBeenCalledTimes(2);
  socket.terminate();
});
