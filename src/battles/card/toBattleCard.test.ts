import { expect, test } from "vitest";
import { BATTLE_COVER_4 } from "../../assets/battleCovers";
import type { Battle } from "../../core/api/battles/types";
import { toBattleCard } from "./toBattleCard";

const battle = { id: "b1", name: "Gold rush", profit_loss: 25 } as Battle;

test("a battle with missing and unreadable fields still makes a card", () => {
  const card = toBattleCard({ ...battle, start_date: "soon", late_join_ends_at: "", participants: null });
  expect(card).toMatchObject({
    startDate: undefined,
    lateJoinEndsAt: null,
    backgroundImage: BATTLE_COVER_4,
    maxParticipants: 0,
    tradersCount: 0,
    grandPrize: 0,
    profitLoss: 25,
  });
});

test("a live result of 0 replaces the stored one", () => {
  expect(toBattleCard(battle, { b1: { totalPnl: 0 } }).profitLoss).toBe(0);
  expect(toBattleCard(battle, { b2: { totalPnl: 7 } }).profitLoss).toBe(25);
});
