import { QueryClient } from "@tanstack/react-query";
import { onCrashRecovery } from "./crashRecovery";
import { onSessionEnd } from "./session/sessionEnd";

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: 1, refetchOnWindowFocus: false, staleTime: 60_000 },
  },
});

function forgetAnswers(): void {
  void queryClient.cancelQueries();
  queryClient.clear();
}

onSessionEnd(forgetAnswers);
onCrashRecovery(forgetAnswers);
