import { listOf, maybeText, recordOf, required } from "../api/answer";
import { createChannel } from "./channel";
import { openSocket } from "./socket";

interface LiveFigures {
  totalPnl?: number | null;
  equity?: number | null;
}

interface ActiveBattles {
  figures: Record<string, LiveFigures>;
  /** Nothing has come for a while: the figures held may no longer be true. */
  isOld: boolean;
}

const activeBattlesMessage = recordOf<{
  type?: string | null;
  battles: (LiveFigures & { battleId: string })[];
}>({
  type: maybeText,
  battles: listOf(recordOf<LiveFigures & { battleId: string }>({ battleId: required })),
});

/** Running battles are told of every few seconds. */
const LONGEST_SILENCE_MS = 20_000;

/** The figures of the user's running battles, by battle id. */
const { useChannel } = createChannel<ActiveBattles>({ figures: {}, isOld: false }, ({ token, update }) => {
  const socket = openSocket({
    path: "active-battles",
    token,
    opened: () => console.info("Active battles WebSocket connected"),
    closed: () => console.info("Active battles WebSocket disconnected"),
    errorLog: "Active battles WebSocket error:",
    unreadableLog: "Active battles WebSocket parse error:",
    longestSilenceMs: LONGEST_SILENCE_MS,
    silent: () => update(() => ({ isOld: true })),
    received(message) {
      const { type, battles } = activeBattlesMessage(message);
      if (type !== "user_active_battles") return;
      // A battle that is no longer listed keeps its last figures.
      const latest = battles.map(({ battleId, totalPnl, equity }) => [battleId, { totalPnl, equity }]);
      update(({ figures }) => ({ figures: { ...figures, ...Object.fromEntries(latest) }, isOld: false }));
    },
  });
  return socket.close;
});

/**
 * The user's live profit and loss in a running battle; undefined as long as none is known.
 * Call it in the component that shows the figure: nothing else then renders when it moves.
 */
export function useBattlePnl(battleId: string): number | undefined {
  return useChannel(({ figures }) => figures[battleId]?.totalPnl ?? undefined);
}

/** The user's live equity in a running battle, likewise. */
export function useBattleEquity(battleId: string): number | undefined {
  return useChannel(({ figures }) => figures[battleId]?.equity ?? undefined);
}

/** Whether the live figures have not been renewed for a while, and must not look as if they were. */
export function useAreFiguresOld(): boolean {
  return useChannel(({ isOld }) => isOld);
}
