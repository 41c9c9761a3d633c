import { QueryClient } from "@tanstack/react-query";
import { onSessionEnd } from "./session/sessionEnd";

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: 1, refetchOnWindowFocus: false, staleTime: 60_000 },
  },
});

onSessionEnd(() => {
  void queryClient.cancelQueries();
  queryClient.clear();
});
