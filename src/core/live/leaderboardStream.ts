/*
 * Shares one event stream among the components that show the leaderboard and converts its answers
 * before they are stored.
 */
import { listOf } from "../api/answer";
import { leaderboardEntry } from "../api/community/records";
import type { LeaderboardEntry } from "../api/community/types";
import { createChannel } from "./channel";
import { openEventStream, type StreamState } from "./eventStream";

type Leaderboard = StreamState<LeaderboardEntry[]>;

const { useChannel } = createChannel<Leaderboard>(
  { data: [], error: null, isLoading: true },
  ({ token, update }) => {
    // `data` is not named, so the entries received before stay beside the error.
    const fail = (error: Error) => update(() => ({ error, isLoading: false }));
    return openEventStream({
      path: "ranking/leaderboard/stream",
      token,
      received(answer) {
        // A throw here reaches `unreadable` through the stream's own catch, before anything is
        // updated.
        const data = listOf(leaderboardEntry)(answer);
        update(() => ({ data, error: null, isLoading: false }));
      },
      unreadable: fail,
      failed: () => fail(new Error("SSE connection error")),
    });
  },
);

/** The whole leaderboard, anew with every event. */
export function useLeaderboardStream(): Leaderboard {
  return useChannel((leaderboard) => leaderboard);
}
