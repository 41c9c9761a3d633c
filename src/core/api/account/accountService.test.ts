import { expect, test } from "vitest";
import { requestsOf, sentRequests } from "../../../testing/sentRequests";
import { AccountService } from "./accountService";

/**
 * The plus sign is deliberate: left bare in a query string it would be read as a space, so the
 * links must carry %2B.
 */
const owner = { email: "a+b@mail.example", accessToken: "token" };

// The first entry is both the test's title and the expected request: method, path and, where there
// is one, the JSON body. The referral rows fix the edge cases: empty filters vanish, 0 is kept,
// and both deposit states together give 1.
test.each<[string, (service: AccountService) => Promise<unknown>]>([
  [
    "GET /admin/user-block/check-login-block?email=a%2Bb%40mail.example",
    (s) => s.checkLoginBlock(owner.email),
  ],
  [
    'PUT /settings/password/change {"oldPassword":"old","newPassword":"new"}',
    (s) => s.changePassword("old", "new"),
  ],
  ['PATCH /settings/phone_number {"phoneNumber":"+31 6"}', (s) => s.updatePhoneNumber("+31 6")],
  ["PATCH /settings/add/referral?referralCode=a%26b%3Dc {}", (s) => s.sendReferralCode("a&b=c")],
  ["GET /settings/filter/referrals", (s) => s.getFilteredReferrals({ searchQuery: "", quellorLevel: [] })],
  [
    "GET /settings/filter/referrals?username=ann&rank=Gold%2CSilver&hasDeposit=0",
    (s) =>
      s.getFilteredReferrals({
        depositStatus: ["not_deposited"],
        quellorLevel: ["Gold", "Silver"],
        searchQuery: "ann",
      }),
  ],
  [
    "GET /settings/filter/referrals?hasDeposit=1&createdFrom=2026-01-01&profitFrom=0&winningRateTo=100",
    (s) =>
      s.getFilteredReferrals({
        depositStatus: ["not_deposited", "deposited"],
        memberSinceFrom: "2026-01-01",
        totalEarningsFrom: 0,
        winningRateTo: 100,
      }),
  ],
  ["GET /profiles/username?email=a%2Bb%40mail.example", (s) => s.checkUserName(owner)],
  [
    "PATCH /profiles/username?email=a%2Bb%40mail.example&username=ann {}",
    (s) => s.createUserName({ ...owner, userName: "ann" }),
  ],
  ["GET /profiles/username/check?username=ann", (s) => s.checkUsernameAvailability("ann")],
  [
    "GET /profiles/username/check?username=ann&email=c%40mail.example",
    (s) => s.checkUsernameAvailability("ann", "c@mail.example"),
  ],
])("%s", async (expected, call) => {
  // Comparing with a list of one also proves that the call sends no second request.
  expect(await requestsOf((http) => call(new AccountService(http)))).toEqual([expected]);
});

test("the profile form holds only the parts given", async () => {
  const { http, sent } = sentRequests();
  const service = new AccountService(http);
  const avatar = new File(["x"], "me.png", { type: "image/png" });
  await service.updateProfileSettings({ firstName: "Ann" });
  await service.updateProfileSettings(undefined, avatar);

  const [changes, picture] = sent.map(({ data }) => data as FormData);
  // FormData hands back an appended blob as a File, which is why the JSON part can be read like
  // one.
  const document = changes?.get("profile") as File;
  expect(document.type).toBe("application/json");
  expect(JSON.parse(await document.text())).toEqual({ firstName: "Ann" });
  // Without a picture there must be no "file" key at all, not even an empty one.
  expect([...(changes?.keys() ?? [])]).toEqual(["profile"]);
  expect([...(picture?.entries() ?? [])]).toEqual([["file", avatar]]);
});
