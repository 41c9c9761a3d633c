/*
 * Translates calls about the user's account into HTTP requests and checks a good part of the
 * answers before they reach the callers. Paths with parameters are built by createQueryLink, which
 * encodes the values and omits undefined ones. Reads with a known shape pass through a check from
 * the records, so an unreadable answer rejects the promise or is reduced as that check decides.
 * Changes are typed unknown, since their callers do not read the answer's fields. One shared
 * instance at the end serves the application.
 */
import { createQueryLink, HttpServiceFactory, type RequestConfig } from "../../http/httpService";
import { listOf, optional, recordOf, text, webAddress } from "../answer";
import { jsonPart } from "../formParts";
import {
  defaultAvatar,
  geoLocation,
  profileSummary,
  referral,
  settingsProfile,
  userNews,
  usernameAvailability,
} from "./records";
import type { NotificationSettings, ProfileChanges, ReferralFilters, UsernameOwner } from "./types";

const route = "profiles";

/** The user's own account: profile, username, settings and referrals. */
export class AccountService {
  /**
   * The default builds the authenticated client; the tests pass one that records requests instead.
   */
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getUser(config?: RequestConfig) {
    // Because of `optional`, an answer that is no record becomes null instead of an error, so
    // callers must cope with having no news.
    return this.http.get(route, config).then(optional(userNews));
  }

  checkLoginBlock(email: string) {
    return this.http.get<boolean>(createQueryLink("admin/user-block/check-login-block", { email }));
  }

  getProfile() {
    return this.http.get("user-summary/current").then(profileSummary);
  }

  getSettingsProfile(config?: RequestConfig) {
    return this.http.get("settings/profile", config).then(settingsProfile);
  }

  updateProfileSettings(profile?: ProfileChanges, file?: File) {
    // Both parts are optional and a missing one is not appended. The profile travels as a JSON
    // part beside the file, so text fields and picture fit into one request.
    const form = new FormData();
    if (profile) form.append("profile", jsonPart(profile));
    if (file) form.append("file", file);
    return this.http.post<unknown>("settings", form);
  }

  changeEmail(newEmail: string) {
    return this.http.put<unknown>("settings/email/change", { newEmail });
  }

  changePassword(oldPassword: string, newPassword: string) {
    return this.http.put<unknown>("settings/password/change", { oldPassword, newPassword });
  }

  requestDeletionCode() {
    return this.http.post<unknown>("settings/delete/request-code", {});
  }

  verifyDeletionCode(code: string) {
    return this.http.post<unknown>("settings/delete/verify", { verificationCode: code });
  }

  updateNotifications(settings: NotificationSettings) {
    return this.http.patch<unknown>("settings/update/notifications", settings);
  }

  updatePhoneNumber(phoneNumber: string) {
    return this.http.patch<unknown>("settings/phone_number", { phoneNumber });
  }

  addSettingsLog() {
    return this.http.patch<unknown>("settings/add/log", {});
  }

  sendReferralCode(referralCode: string) {
    return this.http.patch<unknown>(createQueryLink("settings/add/referral", { referralCode }), {});
  }

  getReferralLink() {
    // `text` accepts no null: an account without a link makes this call fail rather than answer
    // with nothing.
    return this.http.get("settings/get/referral", { staysOnPage: true }).then(text);
  }

  getFilteredReferrals(filters: ReferralFilters = {}) {
    return this.http
      .get(createQueryLink("settings/filter/referrals", referralQuery(filters)), { staysOnPage: true })
      .then(listOf(referral));
  }

  getGeoLocation() {
    return this.http.get("settings/geo-location", { staysOnPage: true }).then(geoLocation);
  }

  getDefaultAvatars() {
    return this.http.get("settings/default-avatars", { staysOnPage: true }).then(listOf(defaultAvatar));
  }

  linkTelegram() {
    return this.http.post("telegram/link", {}).then(recordOf<{ link: string }>({ link: webAddress }));
  }

  unlinkTelegram() {
    return this.http.delete<unknown>("telegram/unlink");
  }

  /** Answers with nothing for an account without a username. */
  checkUserName({ email, accessToken }: UsernameOwner) {
    // The token comes from the caller and is set as this request's own header, which ties the
    // question to the account the caller means.
    return this.http.get<unknown>(createQueryLink(`${route}/username`, { email }), {
      ...bearer(accessToken),
      staysOnPage: true,
    });
  }

  createUserName({ email, accessToken, userName }: UsernameOwner & { userName: string }) {
    const path = createQueryLink(`${route}/username`, { email, username: userName });
    return this.http.patch<unknown>(path, {}, bearer(accessToken));
  }

  checkUsernameAvailability(username: string, email?: string, signal?: AbortSignal) {
    // An empty email becomes undefined and so drops out of the link, instead of being sent as
    // "email=".
    const path = createQueryLink(`${route}/username/check`, { username, email: email || undefined });
    // Passing the signal on lets React Query abort the request once its answer is no longer
    // wanted.
    return this.http.get(path, { signal, staysOnPage: true }).then(usernameAvailability);
  }
}

function bearer(accessToken: string) {
  return { headers: { Authorization: `Bearer ${accessToken}` } };
}

/**
 * Turns the filters into query parameters. Empty texts and lists become undefined and are left
 * out: [].join(",") is "", while ["Gold", "Silver"] gives "Gold,Silver". The ranges pass
 * unchanged, since `||` would lose a lower bound of 0. If both deposit states are chosen,
 * "deposited" is tested first and the result is 1.
 */
function referralQuery({ depositStatus = [], ...filters }: ReferralFilters): object {
  return {
    username: filters.searchQuery || undefined,
    rank: filters.quellorLevel?.join(",") || undefined,
    hasDeposit: depositStatus.includes("deposited")
      ? 1
      : depositStatus.includes("not_deposited")
        ? 0
        : undefined,
    createdFrom: filters.memberSinceFrom,
    createdTo: filters.memberSinceTo,
    profitFrom: filters.totalEarningsFrom,
    profitTo: filters.totalEarningsTo,
    winningRateFrom: filters.winningRateFrom,
    winningRateTo: filters.winningRateTo,
  };
}

/**
 * Created when the module is first imported, so the default HTTP client is built at that moment
 * too.
 */
export const accountService = new AccountService();
