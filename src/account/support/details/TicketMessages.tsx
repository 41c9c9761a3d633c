/*
 * Renders the messages in the order they come in and sets a wait marker before each one whose side
 * differs from the message before it. When the newest message is the user's own and the ticket
 * isn't settled, one more marker at the end follows the clock. Each new list of messages also
 * scrolls the view to an empty element below the last entry.
 */
import { type CSSProperties, Fragment, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import type { TicketMessage } from "../../../core/api/support/types";
import { useClock } from "../../../core/clock";
import type { Moment } from "../../../core/format/date";
import { useAuth } from "../../../core/session/AuthProvider";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { Avatar } from "../../../ui/Avatar/Avatar";
import { waitTicks } from "./waitTicks";
import "./TicketMessages.css";

interface TicketMessagesProps {
  messages: TicketMessage[];
  isSettled: boolean;
}

const SETTLING_MS = 50;

/** The conversation; where the other side answers, ticks show how long that took. */
export function TicketMessages({ messages, isSettled }: TicketMessagesProps) {
  const { user } = useAuth();
  const end = useRef<HTMLDivElement>(null);
  // Ids are compared as text, so a numeric 7 and the string "7" are the same person.
  const isMine = (message?: TicketMessage) => String(message?.userId) === String(user?.userId);
  const last = messages.at(-1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change leads to the newest message
  useEffect(() => {
    // The scroll waits for the layout to settle. Another change within these 50 ms, or leaving the
    // chat, cancels it, so only the latest list is scrolled to.
    const timer = setTimeout(() => end.current?.scrollIntoView({ block: "end" }), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [messages]);

  return (
    <div className="ticket-chat" role="log">
      <ol>
        {messages.map((message, index) => {
          // Undefined for the first message, which therefore gets no marker. A question at 14:05
          // answered at 14:40 puts three ticks above the answer.
          const before = messages[index - 1];
          const isAnswer = before && isMine(before) !== isMine(message);
          return (
            <Fragment key={message.id}>
              {isAnswer && (
                <Wait ticks={waitTicks(before.createdAt, message.createdAt)} isMine={isMine(message)} />
              )}
              <Message message={message} isMine={isMine(message)} />
            </Fragment>
          );
        })}
        {last && isMine(last) && !isSettled && <CurrentWait since={last.createdAt} />}
      </ol>
      <div ref={end} />
    </div>
  );
}

function Message({ message, isMine }: { message: TicketMessage; isMine: boolean }) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  const { senderName, senderAvatar, text, createdAt } = message;
  return (
    <li className={isMine ? "ticket-message ticket-message--mine" : "ticket-message"}>
      <Avatar url={senderAvatar} name={senderName || t("customerSupport.supportChat")} />
      <div className="ticket-message__text">
        {!isMine && senderName && <bdi className="ticket-message__sender">{senderName}</bdi>}
        <p>{text}</p>
        <time dateTime={createdAt}>{formatDate(createdAt, "HH:mm")}</time>
      </div>
    </li>
  );
}

interface WaitProps {
  ticks: number;
  isMine?: boolean;
  isNow?: boolean;
}

function Wait({ ticks, isMine = false, isNow = false }: WaitProps) {
  // A wait below ten minutes has no ticks and leaves no list item at all.
  if (ticks === 0) return null;
  // Undefined leaves a data attribute out, whereas React would write false as the text "false",
  // which a selector for the bare attribute still matches.
  return (
    <li
      className="ticket-wait"
      data-mine={isMine || undefined}
      data-now={isNow || undefined}
      style={{ "--ticks": ticks } as CSSProperties}
      aria-hidden
    />
  );
}

function CurrentWait({ since }: { since: Moment }) {
  // The same rule as for finished waits, so an open one also stops growing at 40 ticks.
  return <Wait ticks={useClock(() => waitTicks(since, Date.now()))} isNow />;
}
