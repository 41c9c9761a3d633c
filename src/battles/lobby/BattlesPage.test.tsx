/*
 * Renders the lobby with a faked battle service and counts its commits through a Profiler.
 * Refreshes that bring equal data must not render anything, while a changed name must appear.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react";
import { Profiler } from "react";
import { MemoryRouter } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import { battleService } from "../../core/api/battles/battleService";
import type { Battle } from "../../core/api/battles/types";
import { queryClient } from "../../core/queryClient";
import "../../i18n/translator";
import { BattlesPage } from "./BattlesPage";

const battle = (id: string, fields: Partial<Battle> = {}) =>
  ({ id, name: `Battle ${id}`, battle_status: "UPCOMING", join_status: "JOINED", ...fields }) as Battle;

/**
 * The fake reads this list at each call, so a test can replace it between two refreshes.
 */
let battles: Battle[];
const commits = vi.fn();

beforeEach(() => {
  // The client is shared by the whole module, so answers of an earlier test would otherwise still
  // be cached.
  queryClient.clear();
  // Each call copies the battles: the answers are equal but not identical, as they would be from a
  // server.
  vi.spyOn(battleService, "getBattles").mockImplementation(async ({ upcoming } = {}) => ({
    content: upcoming ? battles.map((battle) => ({ ...battle })) : [],
    totalPages: 1,
    totalElements: battles.length,
  }));
});

test("only a changed answer renders anything", async () => {
  battles = [battle("a"), battle("b")];
  render(
    <QueryClientProvider client={queryClient}>
      <MemoryRouter>
        <Profiler id="lobby" onRender={commits}>
          <BattlesPage />
        </Profiler>
      </MemoryRouter>
    </QueryClientProvider>,
  );
  await screen.findByRole("heading", { name: "Battle b" });
  await act(refreshBattles);

  // Commits of the first load and the first refresh do not count.
  commits.mockClear();
  await act(refreshBattles);
  // One load and two refreshes, with two calls each, make six. This proves that the refresh really
  // asked again.
  expect(battleService.getBattles).toHaveBeenCalledTimes(6);
  expect(commits).not.toHaveBeenCalled();

  battles = [battle("a"), battle("b", { name: "Renamed" })];
  await act(refreshBattles);
  await screen.findByRole("heading", { name: "Renamed" });
});
