import { create } from "zustand";

export type BattleTab =
  "upcoming" | "all-upcoming" | "my-upcoming" | "active" | "my-active" | "other-active" | "missions";

interface BattleViewState {
  battleTab: BattleTab;
  viewMode: "grid" | "table";
  setBattleTab: (tab: BattleTab) => void;
  setViewMode: (mode: "grid" | "table") => void;
}

/** What the battles page shows. Other screens choose the tab on which it opens. */
export const useBattleViewStore = create<BattleViewState>()((set) => ({
  battleTab: "all-upcoming",
  viewMode: "grid",
  setBattleTab: (battleTab) => set({ battleTab }),
  setViewMode: (viewMode) => set({ viewMode }),
}));
