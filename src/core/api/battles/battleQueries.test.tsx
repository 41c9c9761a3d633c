import { act, renderHook, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { useInfiniteBattles } from "./battleQueries";
import { battleService } from "./battleService";
import type { Battle } from "./types";

test("an endless list asks for the next page until the last one, and sorts them as one", async () => {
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
  act(() => result.current.loadMore());

  expect(result.current.data.map((battle) => battle.id)).toEqual(["b1", "b0"]);
  expect(getBattles.mock.calls.map(([query]) => query?.page)).toEqual([0, 1]);
});
