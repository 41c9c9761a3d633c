/*
 * Checks the order of the ranking and how the figures are merged with the participants' records.
 * The cases go from the strongest rule to the weakest: having traded, then the equity, then the
 * user's id.
 */
import { expect, test } from "vitest";
import type { BattleParticipant, ParticipantMetrics } from "../../core/api/battles/types";
import { rankParticipants } from "./rankParticipants";

const participant = (userId: string, accountId = 7): BattleParticipant => ({
  userId,
  accountId,
  email: `${userId}@mail.example`,
  username: userId,
  country: "Japan",
});

const metrics = (pzqUserId: string, equity: number, closedPnl = 0, openPnl = 0) =>
  ({ pzqUserId, equity, closedPnl, openPnl, userInfo: { username: pzqUserId } }) as ParticipantMetrics;

// In the first three cases b starts behind a and has to be moved up. In the third, b has lost 10
// on an open position and still passes a, who has more equity but no trade.
test.each([
  ["the higher equity leads", [metrics("a", 9000, -1000), metrics("b", 12_000, 2000)], "b a"],
  ["a loss ranks above no trade at all", [metrics("a", 12_000), metrics("b", 9000, -1000)], "b a"],
  ["an open position is a trade", [metrics("a", 10_000), metrics("b", 9990, 0, -10)], "b a"],
  ["equal figures go by the user's id", [metrics("b", 10_500, 500), metrics("a", 10_500, 500)], "a b"],
])("%s", (_, figures, order) => {
  const ranking = rankParticipants({ participants: [participant("a"), participant("b")], metrics: figures });
  expect(ranking.map(({ userId }) => userId).join(" ")).toBe(order);
});

test("figures replace what the participant's record says, and bring in whoever it lacks", () => {
  // The second figures belong to a user without a record. That user must still appear, and leads
  // with 11,000 against 10,100.
  const [stranger, known] = rankParticipants({
    participants: [participant("a")],
    metrics: [metrics("a", 10_100, 100), metrics("z", 11_000, 9)],
  });
  expect(stranger).toMatchObject({ userId: "z", accountId: 0 });
  // The account id survives from the record, as figures carry none. The country does not: "Japan"
  // gives way to the undefined that came with the figures.
  expect(known).toMatchObject({ userId: "a", accountId: 7, country: undefined });
});

test("before the start everybody stands there without figures", () => {
  // Without figures the gain must be 0. Taken from the equity of 0 it would be -10,000 and look
  // like a total loss.
  const ranking = rankParticipants({ participants: [participant("a")], metrics: [] });
  expect(ranking).toMatchObject([{ username: "a", equity: 0, gain: 0, online: false }]);
});
