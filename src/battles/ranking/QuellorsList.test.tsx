/*
 * Tests the ranking list against a mocked battle service but with the real query client, so
 * caching and refetching take part. One test counts how often figures are drawn after a refresh,
 * the other answers requests out of order to see which answer the list believes.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen, waitFor } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { rankingQuery } from "../../core/api/battles/battleRanking";
import { battleService } from "../../core/api/battles/battleService";
import type { Battle, ParticipantMetrics } from "../../core/api/battles/types";
import { queryClient } from "../../core/queryClient";
import { SignedFigure } from "../SignedFigure";
import { QuellorsList } from "./QuellorsList";

// The figure becomes a spy that prints its bare value, so a test can both find it on screen and
// count its renders.
vi.mock("../SignedFigure", () => ({
  SignedFigure: vi.fn(({ value }: { value: number }) => <span>{value}</span>),
}));

/**
 * The open result of 1 makes everybody count as having traded, which leaves the order to the
 * equity: 10,000 plus the closed result.
 */
const figures = (closedPnl: Record<string, number>) =>
  Object.entries(closedPnl).map(([userId, pnl]) => ({
    pzqUserId: userId,
    closedPnl: pnl,
    openPnl: 1,
    equity: 10_000 + pnl,
    userInfo: { username: userId },
  })) as ParticipantMetrics[];

const battle = { id: "b1", name: "Gold rush", battle_status: "ACTIVE" } as Battle;
const list = (changes?: Partial<Battle>) => (
  <QueryClientProvider client={queryClient}>
    <MemoryRouter>
      <QuellorsList battle={{ ...battle, ...changes }} isJoined />
    </MemoryRouter>
  </QueryClientProvider>
);

beforeEach(() => {
  vi.stubGlobal("matchMedia", () => ({ matches: true }));
  // The client is shared by the whole module, so a ranking cached by one test would otherwise be
  // served to the next.
  queryClient.clear();
  vi.spyOn(battleService, "getBattleParticipants").mockResolvedValue([]);
});

test("a changed figure renders its row only", async () => {
  const getMetrics = vi.spyOn(battleService, "getParticipantMetrics");
  getMetrics.mockResolvedValue(figures({ ana: 300, ben: 200, cleo: 100 }));
  render(list());
  await screen.findByText("300");

  // Forgets the calls of the first render, so that what is counted below comes from the refetch
  // alone.
  vi.mocked(SignedFigure).mockClear();
  getMetrics.mockResolvedValue(figures({ ana: 300, ben: 250, cleo: 100 }));
  await act(() => queryClient.refetchQueries(rankingQuery(battle)));
  await screen.findByText("250");
  // Ben's closed result is the one value that changed. His open result of 1 stayed the same and
  // must not be drawn again, nor may the rows of the other two.
  const rendered = vi.mocked(SignedFigure).mock.calls.map(([{ value }]) => value);
  expect(rendered).toEqual([250]);
});

test("figures from before the end, or from before somebody joined, do not speak for the time after", async () => {
  // Holds the resolver of each request in the order they were made, so the test decides when each
  // one is answered.
  const answers: ((figures: ParticipantMetrics[]) => void)[] = [];
  vi.spyOn(battleService, "getParticipantMetrics").mockImplementation(
    () => new Promise((resolve) => answers.push(resolve)),
  );
  const ana = { user_id: "ana" };
  const { rerender } = render(list({ participants: [ana] }));
  rerender(list({ participants: [ana, { user_id: "ben" }] }));
  rerender(list({ participants: [ana, { user_id: "ben" }], battle_status: "PAST" }));
  // Each of the three states, one trader, two traders and the ended battle, must have sent a
  // request of its own.
  await waitFor(() => expect(answers).toHaveLength(3));

  // The newest request is answered first, with Ben ahead by 200 to 100. The older answers follow
  // and put Ana ahead with 300; if one of them won, the order below would turn round.
  await act(async () => answers[2]?.(figures({ ana: 100, ben: 200 })));
  await act(async () => {
    answers[0]?.(figures({ ana: 300 }));
    answers[1]?.(figures({ ana: 300, ben: 200 }));
  });
  const rows = await screen.findAllByRole("listitem");
  expect(rows.map((row) => row.textContent)).toEqual([
    expect.stringContaining("ben"),
    expect.stringContaining("ana"),
  ]);
  expect(battleService.getBattleParticipants).toHaveBeenCalledTimes(3);
});
