import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { participantMetricsQuery } from "../../core/api/battles/battleQueries";
import { battleService } from "../../core/api/battles/battleService";
import type { Battle, ParticipantMetrics } from "../../core/api/battles/types";
import { queryClient } from "../../core/queryClient";
import { SignedFigure } from "../SignedFigure";
import { QuellorsList } from "./QuellorsList";

vi.mock("../SignedFigure", () => ({
  SignedFigure: vi.fn(({ value }: { value: number }) => <span>{value}</span>),
}));

const figures = (closedPnl: Record<string, number>) =>
  Object.entries(closedPnl).map(([userId, pnl]) => ({
    pzqUserId: userId,
    closedPnl: pnl,
    openPnl: 1,
    equity: 10_000 + pnl,
    userInfo: { username: userId },
  })) as ParticipantMetrics[];

test("a changed figure renders its row only; the end of the battle brings the final figures", async () => {
  vi.stubGlobal("matchMedia", () => ({ matches: true }));
  const battle = { id: "b1", name: "Gold rush", battle_status: "ACTIVE" } as Battle;
  vi.spyOn(battleService, "getBattleParticipants").mockResolvedValue([]);
  const getMetrics = vi.spyOn(battleService, "getParticipantMetrics");
  getMetrics.mockResolvedValue(figures({ ana: 300, ben: 200, cleo: 100 }));
  const list = (status: Battle["battle_status"]) => (
    <QueryClientProvider client={queryClient}>
      <MemoryRouter>
        <QuellorsList battle={{ ...battle, battle_status: status }} isJoined />
      </MemoryRouter>
    </QueryClientProvider>
  );
  const { rerender } = render(list("ACTIVE"));
  await screen.findByText("300");

  vi.mocked(SignedFigure).mockClear();
  getMetrics.mockResolvedValue(figures({ ana: 300, ben: 250, cleo: 100 }));
  await act(() => queryClient.refetchQueries(participantMetricsQuery("b1")));
  await screen.findByText("250");
  const rendered = vi.mocked(SignedFigure).mock.calls.map(([{ value }]) => value);
  expect(rendered).toEqual([250]);

  getMetrics.mockResolvedValue(figures({ ana: 300, ben: 999, cleo: 100 }));
  rerender(list("PAST"));
  await screen.findByText("$10,999.00");
});
