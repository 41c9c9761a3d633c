/*
 * React Query hooks and query options through which components read and change the signed-in
 * account. Reads go through accountService into the shared cache under accountKeys, and a
 * successful change hands the keys it touches to invalidate. The user query also writes its answer
 * to the user store, provided the session still holds the token it asked with. Saving
 * notifications or a phone number first patches the cached settings profile. Deleting the account
 * instead ends the running queries, empties cache and user data, and leaves for the login page.
 */
import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";
import { describeError } from "../../describeError";
import { queryClient } from "../../queryClient";
import { AppRoute } from "../../routes";
import { tellOtherTabs } from "../../session/otherTabs";
import { clearUserData } from "../../session/sessionEnd";
import { useSessionStore } from "../../session/sessionStore";
import { isSameUser, withNews } from "../../session/sessionUser";
import { StorageService } from "../../storage/storageService";
import { useUserStore } from "../../stores/userStore";
import { invalidate } from "../invalidate";
import { accountService } from "./accountService";
import type { NotificationSettings, ProfileChanges, ReferralFilters, SettingsProfile, User } from "./types";

/**
 * Both are in milliseconds, the unit React Query takes for staleTime and gcTime.
 */
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The country assumed when the lookup fails. */
const FALLBACK_COUNTRY_CODE = "US";

/**
 * React Query matches keys by their beginning, so ["user"] also finds the entries ["user", token]
 * that userQuery makes. Whatever an answer depends on belongs in its key; otherwise two different
 * questions would share one cached answer.
 */
export const accountKeys = {
  user: ["user"],
  profile: ["profile"],
  settingsProfile: ["settings-profile"],
  activityLog: ["activityLog"],
  referralLink: ["referralLink"],
  referrals: (filters: ReferralFilters) => ["filteredReferrals", filters],
  avatars: ["default-avatars"],
  geoLocation: ["geo-location"],
  hasUsername: (email?: string, accessToken?: string | null) => ["check-user-name", email, accessToken],
  usernameCheck: (username: string, email?: string) => ["username-availability", username, email],
};

const { user, profile, settingsProfile } = accountKeys;

/**
 * The options stand apart from the hook so that code outside a component can run the same query
 * through the query client, as ensureUserName does.
 */
export function userQuery(accessToken: string | null | undefined) {
  return queryOptions({
    queryKey: [...user, accessToken],
    queryFn: async () => {
      // `enabled` holds back only the hooks. Imperative calls such as ensureQueryData run this
      // function regardless, so a missing token has to be refused here as well.
      if (!accessToken) throw new Error("Missing accessToken");
      // A renewed token asks anew, while what was answered before is still on screen.
      const isHeld = queryClient
        .getQueriesData({ queryKey: user })
        .some(([, answer]) => answer !== undefined);
      // The option goes along once a user answer is cached under whichever token; the very first
      // request is sent without it.
      const answer = await accountService.getUser(isHeld ? { staysOnPage: true } : undefined);
      // Read after the await, not before it, so that the comparison below sees the session as it
      // is when the answer arrives.
      const session = useSessionStore.getState();
      // The session may have ended or changed hands meanwhile.
      if (session.accessToken !== accessToken) return answer as User;
      // An answer for a former token has returned by now: it ends up only in the cache entry of
      // that token and leaves the user store untouched.
      const { user: held, setUser } = useUserStore.getState();
      // A store record of somebody else is no base for the news; the user in the session takes its
      // place. Otherwise fields of two accounts could mix.
      const known = isSameUser(held, session.user) ? held : session.user;
      const current = withNews(known, answer) as User;
      setUser(current);
      return current;
    },
    enabled: Boolean(accessToken),
    staleTime: 0,
    retry: false,
  });
}

/** The signed-in user; every answer is also the new record of the user store. */
export function useUser(accessToken: string | null | undefined) {
  return useQuery(userQuery(accessToken));
}

const profileQuery = queryOptions({
  queryKey: profile,
  queryFn: () => accountService.getProfile(),
  staleTime: 5 * MINUTE,
});

export function useProfile() {
  return useQuery(profileQuery);
}

const settingsProfileQuery = queryOptions({
  queryKey: settingsProfile,
  queryFn: () => accountService.getSettingsProfile(),
  staleTime: 5 * MINUTE,
});

/** Asks for the profile while the page that shows it is still on its way. */
export async function askForSettingsProfile(): Promise<void> {
  // prefetchQuery does not throw when the request fails, and sends nothing while the cached answer
  // is younger than five minutes. Callers therefore need no catch; the hook on the page shows the
  // failure or asks again.
  await queryClient.prefetchQuery(settingsProfileQuery);
}

export function useSettingsProfile() {
  return useQuery(settingsProfileQuery);
}

export function useReferralLink() {
  return useQuery({
    queryKey: accountKeys.referralLink,
    queryFn: () => accountService.getReferralLink(),
    staleTime: 5 * MINUTE,
  });
}

/**
 * The filters are part of the key and are compared by content, so a new object with equal filters
 * finds the same entry, while each changed filter starts a request of its own.
 */
export function useFilteredReferrals(filters: ReferralFilters = {}) {
  return useQuery({
    queryKey: accountKeys.referrals(filters),
    queryFn: () => accountService.getFilteredReferrals(filters),
    staleTime: 2 * MINUTE,
  });
}

/** The addresses of the pictures to choose from. */
export function useDefaultAvatars() {
  return useQuery({
    queryKey: accountKeys.avatars,
    queryFn: () => accountService.getDefaultAvatars(),
    staleTime: 30 * MINUTE,
    // The cache keeps the list as it came; only what the hook returns is flattened. ["a.png", {
    // url: "b.png" }] becomes ["a.png", "b.png"].
    select: (avatars) => avatars.map((avatar) => (typeof avatar === "string" ? avatar : avatar.url)),
  });
}

/** The country that the user's address points to; null while it is looked up. */
export function useGeoLocation() {
  const { data, error, isError, isLoading } = useQuery({
    queryKey: accountKeys.geoLocation,
    queryFn: fetchGeoLocation,
    staleTime: DAY,
    gcTime: DAY,
    retryDelay: 1000,
  });
  // isError turns true only after the last retry has failed. Until then the country is null, and
  // afterwards "US" with the source "fallback" if no country was ever found. A found country
  // without a source is reported as "unknown".
  return {
    countryCode: data?.countryCode ?? (isError ? FALLBACK_COUNTRY_CODE : null),
    source: isError ? "fallback" : (data?.source ?? "unknown"),
    isLoading,
    error,
  };
}

async function fetchGeoLocation() {
  try {
    return await accountService.getGeoLocation();
  } catch (error) {
    console.warn("[GeoLocation] Backend API failed, using fallback:", describeError(error));
    // Thrown on so that React Query retries and finally sets isError, on which the fallback
    // country depends. The warning above appears for every failed attempt.
    throw error;
  }
}

export function useUpdateProfileSettings() {
  return useMutation({
    mutationFn: ({ profileData, file }: { profileData?: ProfileChanges; file?: File }) =>
      accountService.updateProfileSettings(profileData, file),
    // Names and picture occur in more than one of these records, so all three are named together.
    onSuccess: () => invalidate(user, profile, settingsProfile),
  });
}

export function useChangeEmail() {
  return useMutation({
    mutationFn: (newEmail: string) => accountService.changeEmail(newEmail),
    onSuccess: invalidateCurrentUser,
  });
}

export function useChangePassword() {
  return useMutation({
    mutationFn: ({ oldPassword, newPassword }: { oldPassword: string; newPassword: string }) =>
      accountService.changePassword(oldPassword, newPassword),
    onSuccess: invalidateCurrentUser,
  });
}

/**
 * Takes the token at the moment of success rather than of rendering, and names the entry of that
 * one token instead of the whole ["user"] family.
 */
function invalidateCurrentUser(): void {
  invalidate([...user, useSessionStore.getState().accessToken]);
}

export function useRequestDeletionCode() {
  return useMutation({ mutationFn: () => accountService.requestDeletionCode() });
}

/** Deletes the account: nothing of it stays on the device, and the login page loads afresh. */
export function useVerifyDeletionCode() {
  return useMutation({
    mutationFn: (code: string) => accountService.verifyDeletionCode(code),
    onSuccess: async () => {
      // Comes first, so that a request still running cannot put its answer into the cache during
      // the steps below.
      await queryClient.cancelQueries();
      // Awaited, so that the clearing is over before the other tabs are told and before this page
      // is left.
      await StorageService.clearAuth();
      tellOtherTabs();
      queryClient.clear();
      clearUserData();
      // A full page load, unlike a route change, also drops whatever modules still hold in memory.
      window.location.assign(AppRoute.LOGIN);
    },
  });
}

/** The switches are saved together: those left alone as they are by now, whatever was read before. */
export function useUpdateNotificationSettings() {
  return useMutation({
    mutationFn: async (changes: Partial<NotificationSettings>) => {
      // Asked from the service directly, past the cache, which may be up to five minutes old. If
      // this read fails, nothing is saved.
      const current = await accountService.getSettingsProfile({ staysOnPage: true });
      // The changes come last and win. With email on and the rest off, { pushNotification: true }
      // sends email and push as true and the other two as false.
      const settings = { ...notificationSettings(current), ...changes };
      await accountService.updateNotifications(settings);
      // React Query passes this full set to noteSaved, so the cache receives all four switches and
      // not just the changed one.
      return settings;
    },
    onSuccess: noteSaved,
  });
}

/** What the profile does not tell is off. */
export function notificationSettings(profile: SettingsProfile | undefined): NotificationSettings {
  return {
    inAppNotification: profile?.inAppNotification ?? false,
    emailNotification: profile?.emailNotification ?? false,
    pushNotification: profile?.pushNotification ?? false,
    telegramNotificationsEnabled: profile?.telegramNotificationsEnabled ?? false,
  };
}

export function useUpdatePhoneNumber() {
  return useMutation({
    mutationFn: (phoneNumber: string) => accountService.updatePhoneNumber(phoneNumber),
    // The service's answer is ignored; the second argument is the number that was passed to the
    // mutation.
    onSuccess: (_, phoneNumber) => noteSaved({ phoneNumber }),
  });
}

/** The profile holds at once what was saved, and is read again for all that follows from it. */
function noteSaved(changes: Partial<SettingsProfile>): void {
  // With no profile cached the updater returns undefined, and React Query then writes nothing.
  // This keeps a record of only the changed fields from posing as a whole profile.
  queryClient.setQueryData(settingsProfileQuery.queryKey, (held) => held && { ...held, ...changes });
  invalidate(user, profile, settingsProfile);
}

export function useLinkTelegram() {
  return useMutation({
    mutationFn: () => accountService.linkTelegram(),
    onSuccess: () => invalidate(profile, settingsProfile),
  });
}

export function useUnlinkTelegram() {
  return useMutation({
    mutationFn: () => accountService.unlinkTelegram(),
    onSuccess: () => invalidate(profile, settingsProfile),
  });
}

export function useAddSettingsLog() {
  return useMutation({
    mutationFn: () => accountService.addSettingsLog(),
    onSuccess: () => invalidate(user),
  });
}

export function useSendReferralCode() {
  return useMutation({
    mutationFn: (code: string) => accountService.sendReferralCode(code),
    onSuccess: () => invalidate(user),
  });
}
