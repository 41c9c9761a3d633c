import { useEffect } from "react";
// What renews the session must be there when it is needed, however long ago its release was.
import "../api/auth/authService";
import { accountKeys, useAddSettingsLog, useSendReferralCode, useUser } from "../api/account/accountQueries";
import { invalidate } from "../api/invalidate";
import { lackedToken } from "../http/refreshAndRetry";
import { Queries } from "../Queries";
import { queryClient } from "../queryClient";
import { useUserStore } from "../stores/userStore";
import { referralCode } from "./referralCode";
import { adoptProfile } from "./session";
import { useSessionStore } from "./sessionStore";

const SOCIAL_FOLLOW_UP_MS = 3000;

/** What a session brings about while it lasts. */
export default function SessionFollowUp() {
  return (
    <Queries>
      <FollowUp />
    </Queries>
  );
}

function FollowUp() {
  useTokenFollowUp();
  useProfileFollowUp();
  useSocialFollowUp();
  return null;
}

/** Each fresh token is an entry of the activity log, and brings what could not be had without one. */
function useTokenFollowUp(): void {
  const accessToken = useSessionStore((state) => state.accessToken);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the token is the occasion.
  useEffect(() => {
    invalidate(accountKeys.activityLog);
    void queryClient.refetchQueries({ type: "active", predicate: ({ state }) => lackedToken(state.error) });
  }, [accessToken]);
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
