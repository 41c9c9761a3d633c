/*
 * Checks how BattleService turns its arguments into requests, without a network: the helpers from
 * sentRequests supply an http object that records what is sent. Most calls are compared as one
 * line of method, address and body. The history and dispute tests look at the recorded request
 * itself, because they also check what must be absent from it or what a form contains.
 */
import { expect, test } from "vitest";
import { requestsOf, sentRequests } from "../../../testing/sentRequests";
import { BattleService } from "./battleService";

const REMINDER = { battle_id: "b1", minutes_before_start: [60], notification_types: ["EMAIL" as const] };

// The rows fix where each argument goes. Paging and sorting belong in the address and filters in
// the body; a Date is sent as ISO text, while the unreadable "soon" is left out. An account id of
// 0 is treated as none. The slash in "a/b" is escaped so that it stays within one path segment.
test.each<[string, (service: BattleService) => Promise<unknown>]>([
  [
    'POST /battles?page=0&size=9&sort=startDate%2Casc {"upcoming":true}',
    (s) => s.getBattles({ page: 0, size: 9, sort: ["startDate,asc"], upcoming: true }),
  ],
  ["POST /battles {}", (s) => s.getBattles()],
  [
    'POST /battles {"startDateFrom":"2026-05-01T10:00:00.000Z"}',
    (s) => s.getBattles({ startDateFrom: new Date("2026-05-01T10:00:00Z"), startDateTo: "soon" }),
  ],
  ["GET /battles/a%2Fb", (s) => s.getBattleById("a/b")],
  ["GET /battles/b1/orders?accountId=7", (s) => s.getParticipantOrders("b1", 7)],
  ["GET /battles/b1/orders?accountId=7&status=closed", (s) => s.getParticipantOrders("b1", 7, "closed")],
  ["GET /profiles/search?query=a%20%26%20b", (s) => s.getBattleUsers("a & b")],
  [
    'POST /battles/invitation/b1/send-batch {"userIds":["u1","u2"]}',
    (s) => s.inviteUsersToBattle("b1", ["u1", "u2"]),
  ],
  ["POST /battles/invitation/b1/request {}", (s) => s.joinBattle("b1")],
  ['POST /battles/invitation/b1/request {"promo_code":"GOLD"}', (s) => s.joinBattle("b1", "GOLD")],
  ["GET /battles/performance", (s) => s.getOverallPerformance(0)],
  ["GET /battles/markets?accountId=42", (s) => s.getOverallMarkets(42)],
  [
    'POST /battles/played/chart?email=a%40b.example {"period":"year","year":2026}',
    (s) => s.battlesChart({ period: "year", year: 2026, email: "a@b.example" }),
  ],
  [`POST /battles/notifications ${JSON.stringify(REMINDER)}`, (s) => s.saveNotification(REMINDER)],
  [
    "GET /battles/notifications?page=1&size=50&sort=createdAt%2Cdesc&sort=id%2Casc",
    (s) => s.getNotifications({ page: 1, size: 50, sort: ["createdAt,desc", "id,asc"] }),
  ],
  ['PUT /battles/notifications/mark-as-read {"ids":["n1"]}', (s) => s.markNotificationsAsRead(["n1"])],
  [
    "PATCH /chat/pin_message?pined=false&battleId=b1&messageId=m1 {}",
    (s) => s.pinMessage({ battleId: "b1", messageId: "m1", pin: false }),
  ],
])("%s", async (expected, call) => {
  // Comparing with a list of one also proves that the call sends no second request.
  expect(await requestsOf((http) => call(new BattleService(http)))).toEqual([expected]);
});

test("a battle's history names the account in the address only", async () => {
  const { http, sent } = sentRequests();
  const bounds = { prizeFrom: 0, prizeTo: 1_000_000, entryFeeFrom: 0, entryFeeTo: 10_000 };
  await new BattleService(http).battlesHistory({ ...bounds, sortDate: "desc", accountId: 42 });
  expect(sent[0]).toMatchObject({
    call: "POST /battles/history/filter?accountId=42",
    data: { ...bounds, sortDate: "desc" },
  });
  // Needed beside the check above, since toMatchObject ignores additional properties.
  expect(sent[0]?.data).not.toHaveProperty("accountId");
});

test.each([
  ["without an attachment", undefined],
  ["with its attachment beside it", new File(["x"], "proof.png", { type: "image/png" })],
])("a dispute travels as a JSON document, %s", async (_, attachment) => {
  const { http, sent } = sentRequests();
  const dispute = {
    battleId: "b1",
    quelorName: "mara",
    emailAddress: "mara@mail.example",
    battleLink: "https://arena.example/battles/b1",
    disputeCategory: "PNL_CALCULATION_ERROR" as const,
    description: "The result is off by ten.",
  };
  // In the first case the attachment is present but undefined, which must count as none.
  await new BattleService(http).submitDispute({ ...dispute, attachment });

  const form = sent[0]?.data as FormData;
  // The dispute's fields travel in a single part named "form", a file with a JSON type, and not as
  // separate form fields.
  const document = form.get("form") as File;
  expect(document.type).toBe("application/json");
  // The document names fileUrl as null even though the caller gave none, and the attachment must
  // not appear in it.
  expect(JSON.parse(await document.text())).toEqual({ ...dispute, fileUrl: null });
  // getAll gives an empty list for a missing part, so this also proves that no empty file is sent.
  expect(form.getAll("files")).toEqual(attachment ? [attachment] : []);
  // A multipart body needs a boundary in its Content-Type, which the platform adds when it sends
  // the FormData; a header set by hand would lack it.
  expect(sent[0]?.headers).not.toHaveProperty("Content-Type");
});
