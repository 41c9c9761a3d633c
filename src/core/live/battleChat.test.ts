/*
 * Tests the chat in two ways: the rules for a single frame as a plain function, and the hook with
 * fake sockets and a clock moved by hand. The hook's tests follow a room from its first listener
 * to the closing of its socket, with sending, pings, lost connections and retries on the way.
 */
import { renderHook } from "@testing-library/react";
import { beforeEach, expect, test } from "vitest";
import { isOpen, last, pass, sockets, startConnections } from "../../testing/connections";
import { applyFrame, type ChatFrame, type ChatMessage, useChatSocket } from "./battleChat";

const message = (id: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  content: `text ${id}`,
  sender: "ann",
  userId: 1,
  creatorId: 1,
  ...more,
});

beforeEach(startConnections);

test.each<[string, ChatFrame, string[]]>([
  ["a history without its deleted messages", [message("3"), message("4", { deleted: true })], ["3"]],
  ["a deletion", { id: "1", deleted: true }, ["2"]],
  ["a deletion for good", { id: "2", permanentlyDeleted: true }, ["1"]],
  ["a new message", message("3"), ["1", "2", "3"]],
  ["a pin", { id: "2", pined: true }, ["1", "2 pinned"]],
  ["anything else", { type: "typing" }, ["1", "2"]],
])("%s", (_, frame, expected) => {
  // Each case starts from messages 1 and 2, so the expected list shows what the frame alone has
  // changed.
  const messages = applyFrame([message("1"), message("2")], frame);
  expect(messages.map(({ id, pined }) => (pined ? `${id} pinned` : id))).toEqual(expected);
});

test("a battle's listeners share one socket, which outlives them by 100 ms", async () => {
  const first = renderHook(useChatSocket, { initialProps: "b/1" });
  await pass(0);
  last(sockets).open();
  last(sockets).receive([message("1")]);
  const second = renderHook(useChatSocket, { initialProps: "b/1" });
  // The late listener gets the messages that have already come, without a socket of its own.
  expect(second.result.current.messages).toHaveLength(1);
  expect(sockets.map(({ url }) => url)).toEqual(["ws://localhost:4100/ws/chat/b%2F1?token=ann"]);

  first.unmount();
  second.unmount();
  // One millisecond before the lingering socket would close, a new listener takes it over.
  await pass(99);
  const third = renderHook(useChatSocket, { initialProps: "b/1" });
  // Well past the 100 ms: the planned closing has been called off, not just put off.
  await pass(200);
  expect(isOpen(sockets[0])).toBe(true);

  // Changing to another battle closes the old socket at once, without the lingering, and none of
  // the old messages show in the new room.
  third.rerender("b2");
  expect(isOpen(sockets[0])).toBe(false);
  expect(third.result.current).toMatchObject({ messages: [], isLoading: true, isConnected: false });
  await pass(0);
  last(sockets).open();
  third.unmount();
  await pass(100);
  expect(sockets.map(isOpen)).toEqual([false, false]);
});

test("an open chat sends texts and pings; a chat without messages stops loading", async () => {
  const { result } = renderHook(() => useChatSocket("b1"));
  expect(result.current.sendNewMessage("too early")).toBe(false);
  await pass(0);
  const socket = last(sockets);
  socket.open();
  expect(result.current).toMatchObject({ isConnected: true, isLoading: true });
  // The text is sent trimmed; one of blanks alone is refused and never reaches the socket.
  expect([result.current.sendNewMessage("  hi "), result.current.sendNewMessage("  ")]).toEqual([
    true,
    false,
  ]);
  await pass(3000);
  expect(result.current.isLoading).toBe(false);
  // With the 3 s before, exactly 30 s have passed since the opening: time for one ping.
  await pass(27_000);
  expect(socket.sent).toEqual([{ content: "hi" }, { type: "ping" }]);
  socket.receive({ type: "pong" });
  expect(result.current.messages).toEqual([]);

  socket.drop();
  expect(result.current.isConnected).toBe(false);
  expect(result.current.sendNewMessage("lost?")).toBe(false);
  // The text refused after the drop is not kept for later either.
  expect(socket.sent).toHaveLength(2);
});

test("a chat that cannot be reached is tried ten more times, and when the network is back", async () => {
  const { unmount } = renderHook(() => useChatSocket("unreachable"));
  await pass(0);
  for (let attempt = 0; attempt < 15; attempt++) {
    last(sockets).drop();
    await pass(10_000);
  }
  // The first attempt and ten retries make 11 sockets, although the loop would have allowed for
  // more.
  expect(sockets).toHaveLength(11);
  window.dispatchEvent(new Event("online"));
  await pass(0);
  expect(sockets).toHaveLength(12);
  unmount();
  await pass(100);
  // Once the last listener has gone and the lingering is over, a returning network must not revive
  // the chat.
  window.dispatchEvent(new Event("online"));
  await pass(0);
  expect(sockets).toHaveLength(12);
});

test("without a battle nothing is opened and nothing awaited", async () => {
  const { result } = renderHook(() => useChatSocket(""));
  await pass(0);
  expect(sockets).toEqual([]);
  expect(result.current.isLoading).toBe(false);
});
