import { renderHook, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { useFreeMissions } from "./missionQueries";
import { missionService } from "./missionService";
import type { Mission } from "./types";

test("the free missions are those that cost nothing and can be joined", async () => {
  const mission = (id: string, entry_fee: number | string, is_available = true): Mission => ({
    id,
    name: id,
    entry_fee,
    is_available,
  });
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
