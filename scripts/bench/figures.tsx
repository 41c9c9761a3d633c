import { useLayoutEffect } from "react";
import { createRoot } from "react-dom/client";
import { useBattlePnl } from "../../src/core/live/activeBattles";
import { useSessionStore } from "../../src/core/session/sessionStore";

const BATTLES = Array.from({ length: 50 }, (_, index) => `battle-${index}`);
const PUSHES_A_SECOND = 20;

let server = new EventTarget();

/** Plays the server; all behind it is the client's own code. */
class LocalSocket extends EventTarget {
  readyState = 1;
  constructor() {
    super();
    server = this;
    // Waits for a timer, since nobody can listen before the constructor has returned.
    setTimeout(() => this.dispatchEvent(new Event("open")));
  }
  close() {}
}
window.WebSocket = LocalSocket as unknown as typeof WebSocket;

const renders = { page: 0, figures: 0 };
let shownAt = 0;

function Figure({ battleId }: { battleId: string }) {
  const pnl = useBattlePnl(battleId);
  // Without a list of dependencies this runs after every render, once the text is in the document
  // but before it is painted.
  useLayoutEffect(() => {
    renders.figures++;
    shownAt = performance.now();
  });
  return <output id={battleId}>{pnl}</output>;
}

function Page() {
  useLayoutEffect(() => {
    renders.page++;
  });
  return BATTLES.map((battleId) => <Figure key={battleId} battleId={battleId} />);
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Pushes all battles again and again, each time with one changed figure. */
async function measure(pushes: number) {
  const figures = BATTLES.map((battleId) => ({ battleId, totalPnl: 0, equity: 1000 }));
  const push = () => {
    const data = JSON.stringify({ type: "user_active_battles", battles: figures });
    server.dispatchEvent(new MessageEvent("message", { data }));
  };
  push();
  await pause(100);
  // The first push fills all figures, so its renders are not counted.
  Object.assign(renders, { page: 0, figures: 0 });

  const times: number[] = [];
  for (let index = 1; index <= pushes; index++) {
    const figure = figures[index % figures.length];
    if (!figure) continue;
    // The index is new to each figure and never the initial 0: battle 1 gets 1, then 51, so an old
    // text cannot pass for the new one.
    figure.totalPnl = index;
    const start = performance.now();
    push();
    await pause(1000 / PUSHES_A_SECOND);
    const isShown = document.getElementById(figure.battleId)?.textContent === String(index);
    times.push(isShown ? shownAt - start : Number.POSITIVE_INFINITY);
  }
  return { battles: BATTLES.length, renders, times };
}

declare global {
  interface Window {
    measure: typeof measure;
  }
}

useSessionStore.setState({ accessToken: "bench" });
createRoot(document.getElementById("root") as HTMLElement).render(<Page />);
await pause(100);
window.measure = measure;
