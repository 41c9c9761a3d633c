import { now } from "../clock";
import { createRandom } from "../random";

/**
 * Somebody trading alone, against conditions instead of people. Like the battles' figures, these
 * follow from the run and the time alone: nothing is kept, and they move by themselves.
 */
interface Run {
  id: string;
  startedAt: number;
  endsAt: number;
  equity: number;
  /** How the trades go: about -1 for badly, 1 for well. */
  skill: number;
}

export interface Figures {
  pnl: number;
  /** Percent of the equity at the start. */
  pnlPercent: number;
  trades: number;
  wins: number;
  /** Percent. */
  winRate: number;
  /** Percent: the deepest fall from the highest equity so far. */
  drawdown: number;
  at: number;
}

const TRADES_UNTIL_THE_END = 14;

/** Its figures by now, or at the trade with which `isOver` ended it. */
export function follow(run: Run, isOver: (figures: Figures) => boolean = () => false): Figures {
  const random = createRandom(run.id);
  const pace = (run.endsAt - run.startedAt) / TRADES_UNTIL_THE_END;
  const time = Math.min(now(), run.endsAt);
  let peak = run.equity;
  let figures: Figures = {
    pnl: 0,
    pnlPercent: 0,
    trades: 0,
    wins: 0,
    winRate: 0,
    drawdown: 0,
    at: run.startedAt,
  };

  for (;;) {
    const at = figures.at + random.number(0.5, 1.5) * pace;
    const change = (random.number(-1.1, 1.1) + run.skill * 0.45) * 0.014 * run.equity;
    if (at > time) break;
    const pnl = figures.pnl + change;
    const trades = figures.trades + 1;
    const wins = figures.wins + (change > 0 ? 1 : 0);
    peak = Math.max(peak, run.equity + pnl);
    figures = {
      pnl,
      pnlPercent: (pnl / run.equity) * 100,
      trades,
      wins,
      winRate: (wins / trades) * 100,
      drawdown: Math.max(figures.drawdown, ((peak - run.equity - pnl) / peak) * 100),
      at,
    };
    if (isOver(figures)) return rounded(figures);
  }
  if (time === run.endsAt) return rounded({ ...figures, at: time });

  // The position that is open at the moment.
  const seconds = (time - run.startedAt) / 1000;
  const open = (Math.sin(seconds / 47) * 0.003 + Math.sin(seconds / 7) * 0.0006) * run.equity;
  const pnl = figures.pnl + open;
  return rounded({ ...figures, pnl, pnlPercent: (pnl / run.equity) * 100, at: time });
}

function rounded(figures: Figures): Figures {
  const cents = (value: number) => Math.round(value * 100) / 100;
  return {
    ...figures,
    pnl: cents(figures.pnl),
    pnlPercent: cents(figures.pnlPercent),
    winRate: cents(figures.winRate),
    drawdown: cents(figures.drawdown),
  };
}
