/*
 * Offers the session's state and actions to components, and runs the work that accompanies a
 * session while the provider is mounted. State comes straight from useSessionStore, not from a
 * React context, so the provider's part is side work: it registers the logout handler, listens to
 * other tabs and shows SessionFollowUp once there is an access token. Social sign-in code is
 * imported when it is called for, or at the start on a native platform.
 */
import { type ReactNode, Suspense, useEffect } from "react";
import { IS_NATIVE_PLATFORM } from "../../settings";
import type { SignUpRequest } from "../api/auth/types";
import { registerLogoutHandler } from "../http/sessionSlot";
import { lazyPart } from "../lazyPart";
import { orReload } from "../orReload";
import { StorageService } from "../storage/storageService";
import { onOtherTabs } from "./otherTabs";
import { referralCode } from "./referralCode";
import {
  ensureFreshToken,
  followOtherTabs,
  loadAuthService,
  login,
  logout,
  refreshSupabaseToken,
  setAuth,
} from "./session";
import { useSessionStore } from "./sessionStore";

const SessionFollowUp = lazyPart(() => import("./SessionFollowUp"));

/**
 * Built once for the module, so the functions keep their identity between renders and can stand in
 * effect dependencies.
 */
const actions = {
  login,
  logout,
  signup: async (body: SignUpRequest) => (await loadAuthService()).signup(body),
  loginWithSocialMedia: async (provider: "google" | "apple" | "facebook") =>
    (await orReload(() => import("./socialSignIn"))).loginWithSocialMedia(provider),
  setAuth,
  clearSupabaseTokens: StorageService.clearHostedSession,
  refreshSupabaseToken,
  ensureFreshToken,
};

/** The session and what can be done with it. */
export function useAuth() {
  // One selector for each value: a component renders again when one of these three changes, not on
  // other changes of the store.
  const user = useSessionStore((state) => state.user);
  const accessToken = useSessionStore((state) => state.accessToken);
  const isInitialized = useSessionStore((state) => state.isInitialized);
  return { user, accessToken, isInitialized, ...actions };
}

/** Keeps going what follows from the session while the app stands. */
export function AuthProvider({ children }: { children: ReactNode }) {
  const accessToken = useSessionStore((state) => state.accessToken);
  useEffect(() => {
    referralCode();
    registerLogoutHandler(logout);
    if (IS_NATIVE_PLATFORM) void import("./socialSignIn").then((module) => module.initializeNativeSignIn());
    // The returned function is the effect's cleanup and stops listening to other tabs on unmount.
    return onOtherTabs(followOtherTabs);
  }, []);
  // Suspense wraps the follow-up alone, so the children stay visible while its code loads.
  return (
    <>
      {children}
      <Suspense>{accessToken !== null && <SessionFollowUp />}</Suspense>
    </>
  );
}
