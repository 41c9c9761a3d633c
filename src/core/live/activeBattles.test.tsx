/*
 * Runs the live battle figures against fake sockets and a clock that the tests move forward
 * themselves. Small components show one figure each, and pushes are fed into the newest socket, so
 * that the tests can tell which component renders, when a socket is replaced and when figures
 * count as old.
 */
import { render, renderHook, screen } from "@testing-library/react";
import { StrictMode } from "react";
import { beforeEach, expect, test } from "vitest";
import { isOpen, last, pass, signIn, signOut, sockets, startConnections } from "../../testing/connections";
import { useAreFiguresOld, useBattleEquity, useBattlePnl } from "./activeBattles";

/**
 * The id of each Pnl render, in order; emptied before a push to see what that push alone renders.
 */
const renders: string[] = [];

function Pnl({ id }: { id: string }) {
  const pnl = useBattlePnl(id);
  renders.push(id);
  return <output aria-label={id}>{pnl ?? "none"}</output>;
}

function Equity({ id }: { id: string }) {
  return <output aria-label={`${id} equity`}>{useBattleEquity(id) ?? "none"}</output>;
}

const push = (figures: Record<string, number>) =>
  last(sockets).receive({
    type: "user_active_battles",
    battles: Object.entries(figures).map(([battleId, totalPnl]) => ({ battleId, totalPnl, equity: 1000 })),
  });
const shown = (id: string) => screen.getByLabelText(id).textContent;

beforeEach(startConnections);

test("all figures share one socket, and a push renders the one that moved", async () => {
  const page = render(
    <StrictMode>
      <Pnl id="a" />
      <Pnl id="b" />
      <Equity id="a" />
    </StrictMode>,
  );
  await pass(0);
  expect(sockets.map(({ url }) => url)).toEqual(["ws://localhost:4100/ws/active-battles?token=ann"]);
  last(sockets).open();
  push({ a: 0, b: 2 });
  // A profit of 0 is a figure and must not be shown as "none".
  expect([shown("a"), shown("b"), shown("a equity")]).toEqual(["0", "2", "1000"]);

  renders.length = 0;
  push({ a: 0, b: 3 });
  // StrictMode renders components twice in development, so the ids are compared as a set and not
  // by count.
  expect(new Set(renders)).toEqual(new Set(["b"]));
  renders.length = 0;
  // Unchanged figures, another message type, unreadable text, a missing list and a list with an
  // empty entry must all render nothing.
  push({ a: 0, b: 3 });
  last(sockets).receive({ type: "something_else", battles: [{ battleId: "a", totalPnl: 9 }] });
  last(sockets).receive("no JSON");
  last(sockets).receive({ type: "user_active_battles", battles: null });
  last(sockets).receive({
    type: "user_active_battles",
    battles: [null, { battleId: "b", totalPnl: 3, equity: 1000 }],
  });
  // Battle a is left out of this push and keeps its last figure.
  push({ b: 3 });
  expect(renders).toEqual([]);
  expect(shown("a")).toBe("0");

  // The root element is another one now, so the whole former tree unmounts, and the first socket
  // closes with its last listener.
  page.rerender(<Pnl id="b" />);
  expect(isOpen(sockets[0])).toBe(false);
});

test("a renewed token opens a new socket and keeps the figures", async () => {
  render(<Pnl id="a" />);
  await pass(0);
  last(sockets).open();
  push({ a: 5 });
  signIn("ann", "renewed");
  await pass(0);
  // The old socket is closed and the new one not opened yet, hence twice false.
  expect(sockets.map(isOpen)).toEqual([false, false]);
  expect(last(sockets).url).toContain("token=renewed");
  expect(shown("a")).toBe("5");
});

test("the next user sees no figure of the former one", async () => {
  render(<Pnl id="a" />);
  await pass(0);
  last(sockets).open();
  push({ a: 5 });
  signOut();
  expect(isOpen(last(sockets))).toBe(false);
  expect(shown("a")).toBe("none");
  signIn("ben");
  await pass(0);
  expect(last(sockets).url).toContain("token=ben");
  expect(shown("a")).toBe("none");
});

test("a connection that falls silent is opened anew, and its figures do not pass for live ones meanwhile", async () => {
  const { result } = renderHook(useAreFiguresOld);
  await pass(0);
  last(sockets).open();
  // Five pushes 15 s apart span 75 s, but no single gap reaches the 20 s of allowed silence.
  for (let pushes = 0; pushes < 5; pushes++) {
    push({ a: 5 });
    await pass(15_000);
  }
  expect([result.current, sockets.length]).toEqual([false, 1]);
  // Together with the 15 s since the last push this makes 20,001 ms, just over the limit.
  await pass(5001);
  expect([result.current, sockets.length]).toEqual([true, 2]);
  last(sockets).open();
  push({ a: 6 });
  expect(result.current).toBe(false);
});
