import { createChannel } from "./channel";
import { openSocket } from "./socket";

interface LiveFigures {
  totalPnl: number;
  equity: number;
}

interface ActiveBattlesMessage {
  type?: string;
  battles?: ({ battleId: string } & LiveFigures)[];
}

/** The figures of the user's running battles, by battle id. */
const { useChannel } = createChannel<Record<string, LiveFigures>>({}, ({ token, update }) => {
  const socket = openSocket({
    path: "active-battles",
    token,
    opened: () => console.info("Active battles WebSocket connected"),
    closed: () => console.info("Active battles WebSocket disconnected"),
    errorLog: "Active battles WebSocket error:",
    unreadableLog: "Active battles WebSocket parse error:",
    received(message) {
      const { type, battles = [] } = message as ActiveBattlesMessage;
      if (type !== "user_active_battles") return;
      // A battle that is no longer listed keeps its last figures.
      update(() =>
        Object.fromEntries(battles.map(({ battleId, totalPnl, equity }) => [battleId, { totalPnl, equity }])),
      );
    },
  });
  return socket.close;
});

/**
 * The user's live profit and loss in a running battle; undefined as long as none is known.
 * Call it in the component that shows the figure: nothing else then renders when it moves.
 */
export function useBattlePnl(battleId: string): number | undefined {
  return useChannel((battles) => battles[battleId]?.totalPnl);
}

/** The user's live equity in a running battle, likewise. */
export function useBattleEquity(battleId: string): number | undefined {
  return useChannel((battles) => battles[battleId]?.equity);
}
