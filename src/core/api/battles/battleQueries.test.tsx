/*
 * Runs the battle hooks against a mocked battleService inside the real Queries wrapper, and checks
 * both what a screen would show and which requests were made. The list tests follow an endless
 * list while it grows, is invalidated and has battles shifted between its pages. The last test
 * covers the state of a mutation when its battle changes.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { queryClient } from "../../queryClient";
import { battleKeys, useInfiniteBattles, useInviteUsers } from "./battleQueries";
import { battleService } from "./battleService";
import type { Battle } from "./types";

test("an endless list asks for the next page until the last one, and sorts them as one", async () => {
  // Page 0 is dated January 5 and page 1 January 4, so the order b1, b0 shows that sorting runs
  // across the pages and not within each.
  const getBattles = vi.spyOn(battleService, "getBattles").mockImplementation(async ({ page = 0 } = {}) => ({
    content: [{ id: `b${page}`, start_date: `2026-01-0${5 - page}` } as Battle],
    totalPages: 2,
    totalElements: 2,
  }));
  const { result } = renderHook(() => useInfiniteBattles({ size: 1 }), {
    wrapper: Queries,
  });

  await waitFor(() => expect(result.current.hasMore).toBe(true));
  act(() => result.current.loadMore());
  await waitFor(() => expect(result.current.hasMore).toBe(false));
  // There is no page left, so this call must send nothing: the requests stay at pages 0 and 1.
  act(() => result.current.loadMore());

  expect(result.current.data.map((battle) => battle.id)).toEqual(["b1", "b0"]);
  expect(getBattles.mock.calls.map(([query]) => query?.page)).toEqual([0, 1]);
});

test.each([
  ["in one request", 100, [[0, 6]]],
  [
    "page by page where the back end gives less at once",
    3,
    [
      [0, 6],
      [1, 2],
      [2, 2],
    ],
  ],
])("a grown list is refreshed %s", async (_, most, expected) => {
  let battles = ["a", "b", "c", "d", "e", "f", "g"];
  // The mock gives at most `most` battles per answer. A request for six that yields three makes
  // the refresh go on with pages 1 and 2 in the usual size of two.
  const getBattles = vi
    .spyOn(battleService, "getBattles")
    .mockImplementation(async ({ page = 0, size = 2 } = {}) => ({
      content: battles
        .slice(page * size, page * size + Math.min(size, most))
        .map((id) => ({ id, start_date: id }) as Battle),
      totalPages: Math.ceil(battles.length / size),
      totalElements: battles.length,
    }));
  // The name sets the query keys of the two cases apart, since they share one queryClient.
  const { result } = renderHook(() => useInfiniteBattles({ size: 2, name: `${most}` }), { wrapper: Queries });
  const shown = () => result.current.data.map(({ id }) => id).join("");
  for (const loaded of ["ab", "abcd", "abcdef"]) {
    await waitFor(() => expect(shown()).toBe(loaded));
    if (loaded !== "abcdef") act(() => result.current.loadMore());
  }

  // Forgets the three requests that loaded the list, so that only those of the refresh are
  // compared.
  getBattles.mockClear();
  battles = ["new", ...battles];
  await act(() => queryClient.invalidateQueries({ queryKey: battleKeys.endlessLists }));
  await waitFor(() => expect(shown()).toBe("newabcde"));
  expect(getBattles.mock.calls.map(([query]) => [query?.page, query?.size])).toEqual(expected);

  // A further battle moves one that is shown to the next page.
  battles = ["newest", ...battles];
  // Page 3 now holds e and f, of which e is already shown and must not appear twice; page 4 then
  // brings g.
  for (const grown of ["newabcdef", "newabcdefg"]) {
    act(() => result.current.loadMore());
    await waitFor(() => expect(shown()).toBe(grown));
  }
});

test("an invitation that failed is no matter of the next battle's", async () => {
  vi.spyOn(battleService, "inviteUsersToBattle").mockRejectedValue(new Error("refused"));
  const { result, rerender } = renderHook((id: string) => useInviteUsers(id), {
    initialProps: "b1",
    wrapper: Queries,
  });
  act(() => result.current.mutate([]));
  await waitFor(() => expect(result.current.isError).toBe(true));
  rerender("b2");
  expect(result.current.isError).toBe(false);
});
