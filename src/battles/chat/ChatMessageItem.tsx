import { Pin, PinOff } from "lucide-react";
import { memo, type Ref } from "react";
import { useTranslation } from "react-i18next";
import type { ChatMessage } from "../../core/live/battleChat";
import "./BattleChat.css";

interface ChatMessageItemProps {
  ref?: Ref<HTMLLIElement>;
  message: ChatMessage;
  isOwner: boolean;
  /** Where the author changes. */
  showsSender: boolean;
  /** Pins or unpins the message, for who may. */
  onTogglePin?: (message: ChatMessage) => void;
}

/** The memo is measured: without it each new message of a long chat holds up the page. */
export const ChatMessageItem = memo(function ChatMessageItem({
  ref,
  message,
  isOwner,
  showsSender,
  onTogglePin,
}: ChatMessageItemProps) {
  const { t } = useTranslation();
  const { content, sender, pined } = message;
  const PinIcon = pined ? PinOff : Pin;
  return (
    <li ref={ref} className={isOwner ? "chat__item chat__item--mine" : "chat__item"}>
      {showsSender && <bdi className="chat__sender">{sender}</bdi>}
      {onTogglePin ? (
        <button type="button" className="chat__message" onClick={() => onTogglePin(message)}>
          {content}
          <span className="chat__pin-hint">
            <PinIcon className="icon" />
            {t(pined ? "battleDetail.unpinMessage" : "battleDetail.pinMessage")}
          </span>
        </button>
      ) : (
        <p className="chat__message">{content}</p>
      )}
    </li>
  );
});
