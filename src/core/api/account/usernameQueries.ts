import { useMutation, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { currentSession } from "../../http/sessionSlot";
import { queryClient } from "../../queryClient";
import { useSessionStore } from "../../session/sessionStore";
import { useUserStore } from "../../stores/userStore";
import { useDebouncedValue } from "../../useDebouncedValue";
import { invalidate } from "../invalidate";
import { accountKeys, userQuery } from "./accountQueries";
import { accountService } from "./accountService";

function useOwner() {
  const email = useSessionStore(({ user }) => user?.email);
  const accessToken = useSessionStore((session) => session.accessToken);
  return { email, accessToken };
}

/** The gate before whatever needs a username: asks for one unless the account has it. */
export function useEnsureUserName() {
  const { email, accessToken } = useOwner();
  const { data, refetch } = useQuery({
    queryKey: accountKeys.hasUsername(email, accessToken),
    queryFn: async () => {
      if (!email || !accessToken) throw new Error("Missing email or accessToken");
      return Boolean(await accountService.checkUserName({ email, accessToken }));
    },
    enabled: Boolean(email && accessToken),
    staleTime: 0,
    retry: false,
  });

  async function ensureUserName(): Promise<boolean> {
    const asked = currentSession();
    // Right after a sign-in the profile may still be on its way.
    if (!useUserStore.getState().user)
      await queryClient.ensureQueryData(userQuery(accessToken)).catch(() => {});
    const { user, openUserNameModal } = useUserStore.getState();
    const hasUserName =
      Boolean(user?.username) && (data || (await refetch({ cancelRefetch: false })).data === true);
    // The next user is asked for nothing that the former one wanted.
    if (asked !== currentSession()) return false;
    return hasUserName || openUserNameModal();
  }

  return { ensureUserName };
}

export function useCreateUserName() {
  const { email, accessToken } = useOwner();
  return useMutation({
    mutationFn: async (userName: string) => {
      if (!email || !accessToken) throw new Error("No email provided");
      return accountService.createUserName({ email, accessToken, userName });
    },
    onSuccess: (_, username) => {
      const { user, setUser } = useUserStore.getState();
      if (user) setUser({ ...user, username });
      invalidate(accountKeys.user, accountKeys.profile, accountKeys.settingsProfile);
    },
  });
}

/** Whether the typed username is free, asked once the typing rests for `delay` milliseconds. */
export function useUsernameCheck(email?: string, delay = 400) {
  const [username, checkUsername] = useState("");
  const candidate = username.trim();
  const settled = useDebouncedValue(candidate, delay);
  const { data, isError, isFetching } = useQuery({
    queryKey: accountKeys.usernameCheck(settled, email),
    queryFn: ({ signal }) => accountService.checkUsernameAvailability(settled, email, signal),
    enabled: settled !== "",
    // A name may be taken a moment later: no answer serves twice.
    gcTime: 0,
    staleTime: 0,
    retry: false,
  });
  // What is known of an earlier text says nothing about the present one.
  const isCurrent = candidate !== "" && candidate === settled;

  return {
    username,
    isChecking: isCurrent && isFetching,
    result: isCurrent && !isError ? (data ?? null) : null,
    error: isCurrent && isError ? "Failed to check username availability" : null,
    checkUsername,
    reset: () => checkUsername(""),
  };
}
