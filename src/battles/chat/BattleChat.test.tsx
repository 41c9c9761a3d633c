import { fireEvent, render, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import type { Battle } from "../../core/api/battles/types";
import type { ChatMessage } from "../../core/live/battleChat";
import { Queries } from "../../core/Queries";
import { last, pass, signIn, sockets, startConnections } from "../../testing/connections";
import { BattleChat } from "./BattleChat";

const { playMessageChime } = vi.hoisted(() => ({ playMessageChime: vi.fn() }));
vi.mock("./playMessageChime", () => ({ playMessageChime }));

const from = (userId: string, id: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  content: `text ${id}`,
  sender: userId,
  userId,
  creatorId: "bob",
  ...more,
});

let battleId = "";
let rooms = 0;

async function openRoom(...history: ChatMessage[]) {
  battleId = `b${rooms++}`;
  render(
    <Queries>
      <BattleChat battle={{ id: battleId, name: "Night Shift" } as Battle} />
    </Queries>,
  );
  await pass(0);
  last(sockets).open();
  last(sockets).receive(history);
}

const button = () => screen.getByRole("button", { name: /^Night Shift battle chat/ });
const field = () => screen.getByRole<HTMLInputElement>("textbox");
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const send = () => screen.getByRole<HTMLButtonElement>("button", { name: "Send" });

beforeEach(() => {
  localStorage.clear();
  playMessageChime.mockClear();
  startConnections();
});

test("a closed chat counts and sounds what others write, not what is deleted or pinned", async () => {
  await openRoom(from("bob", "1"), from("ann", "2"), from("bob", "3"));
  expect(button().textContent).toBe("Chat2");
  expect(playMessageChime).not.toHaveBeenCalled();

  last(sockets).receive(from("ann", "4"));
  last(sockets).receive({ id: "4", deleted: true });
  last(sockets).receive({ id: "1", pined: true });
  expect(playMessageChime).not.toHaveBeenCalled();
  last(sockets).receive(from("bob", "5"));
  expect(playMessageChime).toHaveBeenCalledOnce();
  expect(button().textContent).toBe("Chat3");

  fireEvent.click(button());
  last(sockets).receive(from("bob", "6"));
  expect(button().textContent).toBe("Chat");
  expect(localStorage.getItem(`chat_last_seen_${battleId}`)).toBe("6");
  expect(playMessageChime).toHaveBeenCalledOnce();
});

test("more than 99 unread messages read 99+", async () => {
  await openRoom(...Array.from({ length: 150 }, (_, index) => from("bob", `${index}`)));
  expect(button().textContent).toBe("Chat99+");
});

test("a text that the chat never got comes back; one that it got does not", async () => {
  await openRoom(from("bob", "1"));
  fireEvent.click(button());
  for (const text of ["first", "second"]) {
    type(text);
    fireEvent.click(send());
    expect(field().value).toBe("");
  }
  last(sockets).drop();
  type("third");
  expect(send().disabled).toBe(true);
  await pass(5000);
  last(sockets).open();
  last(sockets).receive([from("bob", "1"), from("ann", "2", { content: "first" })]);
  expect(field().value).toBe("second third");
});

test("what is typed outlives a renewed session and the chat button", async () => {
  await openRoom(from("bob", "1"));
  fireEvent.click(button());
  type("half a thought");
  signIn("ann", "renewed");
  expect(send().disabled).toBe(true);
  await pass(0);
  last(sockets).open();
  expect(send().disabled).toBe(false);
  fireEvent.click(button());
  fireEvent.click(button());
  expect(field().value).toBe("half a thought");
});
