import { QueryClient } from "@tanstack/react-query";
import { onCrashRecovery } from "./crashRecovery";
import { keepPage } from "./http/keepPage";
import { onSessionEnd } from "./session/sessionEnd";

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: 1, refetchOnWindowFocus: false, staleTime: 60_000 },
  },
});

// A refresh that fails leaves on screen what is there.
queryClient.getQueryCache().subscribe((event) => {
  if (event.type !== "updated" || event.query.state.data === undefined) return;
  const { action } = event;
  if (action.type === "failed" || action.type === "error") keepPage(action.error);
});

function forgetAnswers(): void {
  void queryClient.cancelQueries();
  queryClient.clear();
}

onSessionEnd(forgetAnswers);
onCrashRecovery(forgetAnswers);
