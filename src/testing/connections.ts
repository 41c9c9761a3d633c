/*
 * Replaces the browser's WebSocket and EventSource with doubles that a test drives by hand. Each
 * double adds itself to a shared list when constructed, so a test can fetch it with `last` and
 * then feed it messages or break it. Handlers run inside `act`, so the React updates they cause
 * are applied before the test goes on. Call `startConnections` first: it empties the lists and
 * holds the timers that `pass` later moves on.
 */
import { act } from "@testing-library/react";
import { vi } from "vitest";
import type { User } from "../core/api/account/types";
import { useSessionStore } from "../core/session/sessionStore";

/** What the channels have opened so far, oldest first. */
export const sockets: TestSocket[] = [];
export const streams: TestStream[] = [];

class TestSocket extends EventTarget {
  readyState = 0;
  sent: unknown[] = [];
  readonly url: string;

  constructor(url: string) {
    super();
    this.url = url;
    sockets.push(this);
  }

  open() {
    this.readyState = 1;
    act(() => void this.dispatchEvent(new Event("open")));
  }

  receive(message: unknown) {
    // A string goes out untouched, so a test can also deliver text that is not JSON.
    const data = typeof message === "string" ? message : JSON.stringify(message);
    act(() => void this.dispatchEvent(new MessageEvent("message", { data })));
  }

  /** The connection breaks. */
  drop() {
    this.readyState = 3;
    act(() => void this.dispatchEvent(new CloseEvent("close", { code: 1006 })));
  }

  send(text: string) {
    // Kept parsed, so tests compare values and not text; a message that is not JSON throws here.
    this.sent.push(JSON.parse(text));
  }

  /**
   * Unlike `drop`, this fires no close event.
   */
  close() {
    this.readyState = 3;
  }
}

class TestStream {
  isClosed = false;
  onmessage = (_: { data: string }) => {};
  onerror = () => {};
  readonly url: string;

  constructor(url: string) {
    this.url = url;
    streams.push(this);
  }

  receive(data: string) {
    act(() => this.onmessage({ data }));
  }

  fail() {
    act(() => this.onerror());
  }

  close() {
    this.isClosed = true;
  }
}

/** Puts doubles and a held clock in place, with Ann signed in. */
export function startConnections(): void {
  sockets.length = 0;
  streams.length = 0;
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", TestSocket);
  vi.stubGlobal("EventSource", TestStream);
  for (const level of ["info", "warn", "error"] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  signIn("ann");
}

/**
 * The token defaults to the name; pass another to change the token while the user stays the same.
 */
export function signIn(name: string, accessToken = name): void {
  const user: Partial<User> = { id: name, userId: name, email: `${name}@mail.example` };
  act(() => useSessionStore.setState({ user, accessToken }));
}

export function signOut(): void {
  act(() => useSessionStore.setState({ user: null, accessToken: null }));
}

export async function pass(milliseconds: number): Promise<void> {
  // The async variant also lets promises settle between timers.
  await act(() => vi.advanceTimersByTimeAsync(milliseconds));
}

export function isOpen(connection: TestSocket | undefined): boolean {
  return connection?.readyState === 1;
}

export function last<Item>(items: Item[]): Item {
  const item = items.at(-1);
  if (!item) throw new Error("Nothing was opened.");
  return item;
}
