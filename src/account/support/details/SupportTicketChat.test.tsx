/*
 * Follows one answer from typing through a refused send to an accepted one, with the support
 * service mocked and the connections faked. The send button depends on the stream's first event,
 * while the field's text has to survive a renewed session, a failure and a send that is still
 * under way. Time moves only where the test passes it on, so each check sits between two known
 * states.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { supportService } from "../../../core/api/support/supportService";
import { Queries } from "../../../core/Queries";
import { last, pass, signIn, startConnections, streams } from "../../../testing/connections";
import { SupportTicketChat } from "./SupportTicketChat";

const field = () => screen.getByRole<HTMLInputElement>("textbox");
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const canSend = () => !screen.getByRole<HTMLButtonElement>("button", { name: "Send" }).disabled;

beforeEach(() => {
  startConnections();
  // TicketMessages calls this from a timer; the stub lets the call succeed where there is no
  // layout to scroll.
  Element.prototype.scrollIntoView = vi.fn();
  const agent = { id: 1, userId: "nell", senderName: "Nell", text: "Hello Ann", createdAt: "" };
  const own = { id: 2, userId: "ann", senderName: "Ann", text: "Hello Nell", createdAt: "" };
  vi.spyOn(supportService, "getSupportMessages").mockResolvedValue([agent, own]);
});

test("answers wait for the stream's first event, and what is typed outlives token and failure", async () => {
  const send = vi.spyOn(supportService, "sendSupportMessage").mockRejectedValueOnce(new Error("refused"));
  send.mockResolvedValueOnce(undefined);
  render(
    <Queries>
      <SupportTicketChat ticketId="t1" isSettled={false} />
    </Queries>,
  );
  await pass(0);
  expect(screen.queryByText("Nell")).not.toBeNull();
  expect(screen.queryByText("Ann")).toBeNull();
  type(" My answer ");
  expect(canSend()).toBe(false);
  last(streams).receive("{}");
  expect(canSend()).toBe(true);
  signIn("ann", "renewed");
  expect(field().value).toBe(" My answer ");

  fireEvent.submit(field());
  await pass(0);
  expect(field().value).toBe(" My answer ");
  // The second submit comes while the first is pending and must be dropped: with the refused one
  // before, that makes two calls, not three.
  fireEvent.submit(field());
  fireEvent.submit(field());
  // Typed after the submit, so the success may not clear it.
  type(" My answer and more");
  await pass(0);
  expect(send).toHaveBeenCalledTimes(2);
  expect(send).toHaveBeenLastCalledWith({ ticketId: "t1", text: "My answer" });
  expect(field().value).toBe(" My answer and more");
  type("   ");
  expect(canSend()).toBe(false);
});
