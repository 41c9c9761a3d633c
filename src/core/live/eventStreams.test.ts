/*
 * Runs the leaderboard and ticket stream hooks against simulated connections. A test renders a
 * hook, makes the newest of `streams` receive or fail, moves the time on with `pass`, then checks
 * the addresses opened and the state shown. `refresh` answers the token request, so the token in
 * an address tells whether it came from the session or from a refresh.
 */
import { renderHook } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { last, pass, signIn, startConnections, streams } from "../../testing/connections";
import { authService } from "../api/auth/authService";
import { queryClient } from "../queryClient";
import { useSessionStore } from "../session/sessionStore";
import { useLeaderboardStream } from "./leaderboardStream";
import { useSupportTicketStream } from "./supportTicketStream";

const refresh = vi.fn<typeof authService.refreshToken>();
const tokens = () => streams.map(({ url }) => url.split("token=")[1]);

/** The wait for the next try starts once a fresh token has been asked for. */
async function fail() {
  last(streams).fail();
  await pass(0);
}

beforeEach(() => {
  startConnections();
  refresh.mockReset().mockResolvedValue({ access_token: "fresh" });
  vi.spyOn(authService, "refreshToken").mockImplementation(refresh);
});

test("the leaderboard keeps what it has when an event is unreadable, and ends at a failure", async () => {
  const { result } = renderHook(useLeaderboardStream);
  const other = renderHook(useLeaderboardStream);
  // Both hooks hold the same topic, so they share one stream.
  expect(streams).toHaveLength(1);
  last(streams).receive('[{"id":1}]');
  // Parsing throws; the error is merged into the state and the entry received before stays.
  last(streams).receive("<html>");
  expect(result.current).toMatchObject({
    data: [{ id: "1" }],
    error: { message: "Failed to parse SSE data" },
  });
  last(streams).fail();
  await pass(60_000);
  expect(other.result.current.error?.message).toBe("SSE connection error");
  // A minute has brought no second stream: the leaderboard does not retry, and it takes a new
  // session token to open the next.
  expect(streams.map(({ isClosed }) => isClosed)).toEqual([true]);
  signIn("ann", "renewed");
  expect(tokens()).toEqual(["ann", "renewed"]);
});

test("a ticket's stream is reopened after 1, 2 and 4 s, first with a fresh token", async () => {
  const { result } = renderHook(() => useSupportTicketStream(7));
  expect(last(streams).url).toContain("/api/support/stream/7?");
  // One millisecond before the delay is over nothing has opened; at 1000, 2000 and 4000 ms there
  // is one more stream.
  for (const [index, delay] of [1000, 2000, 4000].entries()) {
    await fail();
    await pass(delay - 1);
    expect(streams).toHaveLength(index + 1);
    await pass(1);
  }
  expect(tokens()).toEqual(["ann", "fresh", "fresh", "fresh"]);
  expect(result.current).toMatchObject({ error: null, isLoading: true });
  // The three retries are used up, so this fourth failure ends the stream.
  last(streams).fail();
  await pass(60_000);
  expect(streams).toHaveLength(4);
  expect(result.current).toMatchObject({
    error: { message: "SSE connection failed after max retries" },
    isLoading: false,
  });
  expect(refresh).toHaveBeenCalledOnce();
  expect(useSessionStore.getState().accessToken).toBe("ann");
});

test("an event refreshes the messages and starts the count anew", async () => {
  const invalidated = vi.spyOn(queryClient, "invalidateQueries");
  refresh.mockRejectedValue(new Error("refused"));
  renderHook(() => useSupportTicketStream("t1"));
  for (const delay of [1000, 2000]) {
    await fail();
    await pass(delay);
  }
  expect(invalidated).not.toHaveBeenCalled();
  last(streams).receive("{}");
  expect(invalidated).toHaveBeenCalledWith({ queryKey: ["support-messages"] });
  await fail();
  await pass(1000);
  // The event set the count from 2 back to 0: the third failure waits 1000 ms again, not 4000, and
  // asks for a token a second time. A refusal leaves the old token in use.
  expect(tokens()).toEqual(["ann", "ann", "ann", "ann"]);
  expect(refresh).toHaveBeenCalledTimes(2);
});

test("turning to another ticket gives up the reopening of the first, even while its token is on the way", async () => {
  let answer = (_: { access_token: string }) => {};
  refresh.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { rerender } = renderHook(useSupportTicketStream, { initialProps: "t1" });
  last(streams).fail();
  rerender("t2");
  // The first ticket was left before this answer, which must no longer start its timer.
  answer({ access_token: "late" });
  await pass(60_000);
  expect(streams.map(({ url }) => url.match(/t\d/)?.[0])).toEqual(["t1", "t2"]);
});
