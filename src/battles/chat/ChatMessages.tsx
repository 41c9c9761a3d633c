import { ArrowDownUp, Pin } from "lucide-react";
import { useEffect, useRef } from "react";
import { usePinMessage } from "../../core/api/battles/battleQueries";
import type { ChatMessage } from "../../core/live/battleChat";
import { wantsLessMotion } from "../../core/wantsLessMotion";
import { useSteps } from "../../ui/useSteps";
import { ChatMessageItem } from "./ChatMessageItem";
import { isFrom } from "./unread";
import "./BattleChat.css";

interface ChatMessagesProps {
  battleId: string;
  messages: ChatMessage[];
  userId: string | number | undefined;
}

/** The pinned message and, below it, all of them. */
export function ChatMessages({ battleId, messages, userId }: ChatMessagesProps) {
  const { mutate: pinMessage, isPending } = usePinMessage();
  const list = useRef<HTMLDivElement>(null);
  const pinnedItem = useRef<HTMLLIElement>(null);
  const first = Math.max(0, messages.length - useSteps(messages.length));
  const pinned = messages.find(({ pined }) => pined);
  const isCreator = messages[0] !== undefined && String(messages[0].creatorId) === String(userId);

  // Others' messages leave a reader where they are; one's own are always seen.
  const last = messages.at(-1);
  const ownLastId = last && isFrom(userId, last) ? last.id : undefined;
  useEffect(() => {
    if (ownLastId) list.current?.scrollTo({ top: 0 });
  }, [ownLastId]);

  function togglePin({ id, pined }: ChatMessage) {
    if (!isPending) pinMessage({ pin: !pined, battleId, messageId: id });
  }

  function showPinned() {
    pinnedItem.current?.scrollIntoView({ block: "center", behavior: wantsLessMotion() ? "auto" : "smooth" });
  }

  return (
    <>
      {pinned && (
        <button type="button" className="chat__pinned" onClick={showPinned}>
          <Pin className="icon" />
          <span>{pinned.content}</span>
          <ArrowDownUp className="icon" />
        </button>
      )}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: not every browser lets the keyboard scroll it otherwise */}
      <div ref={list} className="chat__messages" role="log" tabIndex={0}>
        <ol>
          {messages.slice(first).map((message, index) => {
            const isOwner = isFrom(userId, message);
            const mayPin = isCreator && (!pinned || message === pinned);
            return (
              <ChatMessageItem
                key={message.id}
                ref={message === pinned ? pinnedItem : undefined}
                message={message}
                isOwner={isOwner}
                showsSender={!isOwner && messages[first + index - 1]?.userId !== message.userId}
                onTogglePin={mayPin ? togglePin : undefined}
              />
            );
          })}
        </ol>
      </div>
    </>
  );
}
