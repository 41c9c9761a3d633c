import { type ReactNode, useEffect } from "react";
import { IS_NATIVE_PLATFORM } from "../../settings";
import { useAddSettingsLog, useSendReferralCode, useUser } from "../api/account/accountQueries";
import { authService } from "../api/auth/authService";
import { apiClient } from "../http/apiClient";
import { StorageService } from "../storage/storageService";
import { useUserStore } from "../stores/userStore";
import { registerLogoutHandler } from "./logoutSlot";
import { referralCode } from "./referralCode";
import { refreshAndRetry } from "./refreshAndRetry";
import {
  adoptProfile,
  ensureFreshToken,
  login,
  logout,
  refreshSupabaseToken,
  setAuth,
  startSession,
} from "./session";
import { useSessionStore } from "./sessionStore";

const SOCIAL_FOLLOW_UP_MS = 3000;

const actions = {
  login,
  logout,
  signup: authService.signup,
  loginWithSocialMedia: async (provider: "google" | "apple" | "facebook") =>
    (await import("./socialSignIn")).loginWithSocialMedia(provider),
  setAuth,
  clearSupabaseTokens: StorageService.clearHostedSession,
  refreshSupabaseToken,
  ensureFreshToken,
};

/** The session and what can be done with it. */
export function useAuth() {
  const user = useSessionStore((state) => state.user);
  const accessToken = useSessionStore((state) => state.accessToken);
  const isInitialized = useSessionStore((state) => state.isInitialized);
  return { user, accessToken, isInitialized, ...actions };
}

/** Starts the session and keeps what follows from it going while the app stands. */
export function AuthProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    referralCode();
    registerLogoutHandler(logout);
    const handler = apiClient.interceptors.response.use(undefined, refreshAndRetry);
    void startSession();
    if (IS_NATIVE_PLATFORM) void import("./socialSignIn").then((module) => module.initializeNativeSignIn());
    return () => apiClient.interceptors.response.eject(handler);
  }, []);
  useProfileFollowUp();
  useSocialFollowUp();
  return children;
}

/** Each fresh session is followed by the user's profile. */
function useProfileFollowUp(): void {
  const accessToken = useSessionStore((state) => state.accessToken);
  const { data: profile } = useUser(accessToken);
  useEffect(() => {
    if (!accessToken || !profile) return;
    void adoptProfile(profile, accessToken);
    if (!profile.username) void useUserStore.getState().openUserNameModal();
  }, [accessToken, profile]);
}

/** A social sign-in is logged in the settings and brings the referral code along, a moment later. */
function useSocialFollowUp(): void {
  const isDue = useSessionStore((state) => state.hasSocialFollowUp);
  const { mutate: addSettingsLog } = useAddSettingsLog();
  const { mutate: sendReferralCode } = useSendReferralCode();
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => {
      useSessionStore.setState({ hasSocialFollowUp: false });
      addSettingsLog();
      if (referralCode()) sendReferralCode(referralCode());
    }, SOCIAL_FOLLOW_UP_MS);
    return () => clearTimeout(timer);
  }, [isDue, addSettingsLog, sendReferralCode]);
}
