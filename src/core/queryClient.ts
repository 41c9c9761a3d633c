import { notifyManager, onlineManager, QueryClient } from "@tanstack/react-query";
import type { AxiosError } from "axios";
import { onCrashRecovery } from "./crashRecovery";
import { onSessionEnd } from "./session/sessionEnd";

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: 1,
      refetchOnWindowFocus: false,
      staleTime: 60_000,
      // Without a connection a list fails, and comes with the next one. A question that waits for it
      // is neither loading nor failed, and would read "you have none".
      networkMode: "always",
      refetchOnReconnect: true,
    },
  },
});

// A button is locked before its next press can come, however soon that is.
notifyManager.setScheduler(queueMicrotask);

// The client may start without a connection, of which no event tells.
onlineManager.setOnline(navigator.onLine);

// A failure leads to the error page only where somebody waits for the answer: not from a refresh, whose
// former answer stays on screen, nor for a page that was left.
queryClient.getQueryCache().subscribe((event) => {
  if (event.type !== "updated") return;
  const { action, query } = event;
  if (action.type !== "failed" && action.type !== "error") return;
  const { config } = action.error as AxiosError;
  if (config) config._isAwaited = () => query.state.data === undefined && query.isActive();
});

function forgetAnswers(): void {
  void queryClient.cancelQueries();
  queryClient.clear();
}

onSessionEnd(forgetAnswers);
onCrashRecovery(forgetAnswers);
