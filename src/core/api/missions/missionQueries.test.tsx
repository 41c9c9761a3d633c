/*
 * Checks the mission hooks against a mocked missionService: which missions count as free, how the
 * lists keep each other current, what a returning visitor sees, and when a running clock moves.
 * The hooks run inside Queries and share one queryClient, so a change seen by one hook can reach
 * the others.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { queryClient } from "../../queryClient";
import {
  useActiveMissions,
  useCompletedMissions,
  useFreeMissions,
  useMissionProgress,
} from "./missionQueries";
import { missionService } from "./missionService";
import type { Mission, MissionAttempt } from "./types";

// The client outlives a test, so answers cached by one would otherwise show up in the next.
beforeEach(() => queryClient.clear());

test("the free missions are those that cost nothing and can be joined", async () => {
  const mission = (id: string, entry_fee: number | string, is_available = true): Mission => ({
    id,
    name: id,
    entry_fee,
    is_available,
  });
  // A fee may be text or a number: "0.00" counts as free and 5 does not, while "gone" costs
  // nothing but cannot be joined.
  vi.spyOn(missionService, "getAvailableMissions").mockResolvedValue([
    mission("free", "0.00"),
    mission("paid", 5),
    mission("gone", 0, false),
  ]);

  const { result } = renderHook(() => useFreeMissions(), {
    wrapper: Queries,
  });
  await waitFor(() => expect(result.current.data?.map(({ id }) => id)).toEqual(["free"]));
});

test.each(["active", "completed"] as const)(
  "an attempt that the %s list shows as over makes the others ask",
  async (first) => {
    const attempt = { id: 1, mission_id: "m", status: "IN_PROGRESS" } as MissionAttempt;
    const [active, completed, free] = [
      vi.spyOn(missionService, "getActiveMissions").mockResolvedValue([attempt]),
      vi.spyOn(missionService, "getCompletedMissions").mockResolvedValue([]),
      vi.spyOn(missionService, "getAvailableMissions").mockResolvedValue([]),
    ];
    const { result } = renderHook(
      () => ({ active: useActiveMissions(), completed: useCompletedMissions(), free: useFreeMissions() }),
      { wrapper: Queries },
    );
    // Waits for both lists: as long as the completed one is undefined the whole expression is too,
    // and the comparison fails.
    await waitFor(() => expect(result.current.completed.data && result.current.free.data).toEqual([]));

    // Forgets the calls made while rendering, so the last check counts only those after the
    // attempt has ended.
    free.mockClear();
    active.mockResolvedValue([]);
    completed.mockResolvedValue([{ ...attempt, status: "PASS" }]);
    // Only one list is fetched by hand; the other and the free missions have to follow by
    // themselves.
    await act(() => result.current[first].refetch());
    await waitFor(() => expect(result.current.completed.data).toHaveLength(1));
    await waitFor(() => expect(result.current.active.data).toEqual([]));
    expect(free).toHaveBeenCalled();
  },
);

test("whoever comes back from the arena sees what has ended there", async () => {
  const attempt = { id: 1, mission_id: "m", status: "IN_PROGRESS" } as MissionAttempt;
  const active = vi.spyOn(missionService, "getActiveMissions").mockResolvedValue([attempt]);
  const visit = () => renderHook(() => useActiveMissions(), { wrapper: Queries });
  const { result, unmount } = visit();
  await waitFor(() => expect(result.current.data).toHaveLength(1));

  active.mockResolvedValue([]);
  // TanStack Query takes this event as a return to the page. It is sent to the document and must
  // bubble to reach a listener on the window.
  document.dispatchEvent(new Event("visibilitychange", { bubbles: true }));
  await waitFor(() => expect(result.current.data).toEqual([]));

  // The cache still holds the empty list, so the next visit shows the attempt only if mounting
  // asks again.
  unmount();
  active.mockResolvedValue([attempt]);
  const { result: next } = visit();
  await waitFor(() => expect(next.current.data).toHaveLength(1));
});

test("a running clock is set by a new time alone", async () => {
  const progress = vi.spyOn(missionService, "getMissionProgress").mockResolvedValue(null);
  const noon = Date.now();
  const now = vi.spyOn(Date, "now");
  const { result } = renderHook(() => useMissionProgress("a"), { wrapper: Queries });
  await waitFor(() => expect(result.current.data).toBeNull());
  // Each row holds the minute, the seconds then told, and the expected end in seconds after noon.
  // No time, or the same 300 again, leaves the end at 300, although 300 told at minute 2 would
  // otherwise move it to 420. The new value 30 at minute 3 sets it to 180 + 30 = 210.
  for (const [minute, seconds, endsAfter] of [
    [0, 300, 300],
    [1, undefined, 300],
    [2, 300, 300],
    [3, 30, 210],
  ] as const) {
    // Moves the clock by hand, so that minutes pass between the fetches without waiting.
    now.mockReturnValue(noon + minute * 60_000);
    progress.mockResolvedValue({ time_remaining_seconds: seconds });
    const { data } = await act(() => result.current.refetch());
    expect(data?.endsAt).toBe(noon + endsAfter * 1000);
  }
});
