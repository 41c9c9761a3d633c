import { MessageSquare, X } from "lucide-react";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";
import { useChatSocket } from "../../core/live/battleChat";
import { useSessionStore } from "../../core/session/sessionStore";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { ChatForm } from "./ChatForm";
import { ChatMessages } from "./ChatMessages";
import { useDraft } from "./useDraft";
import { useUnread } from "./useUnread";
import "./BattleChat.css";

/** The button that opens a battle's chat, and the chat: beside the page, on phones over it. */
export function BattleChat({ battle }: { battle: Battle }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const userId = useSessionStore(({ user }) => user?.userId);
  const room = useChatSocket(battle.id);
  const { messages, isLoading } = room;
  const [isOpen, setOpen] = useState(false);
  const unread = useUnread({ battleId: battle.id, userId, messages, isLoading, isOpen });
  const draft = useDraft(room, userId);
  const button = useRef<HTMLButtonElement>(null);

  const name = battleDisplayName(battle.name, t) || t("createBattle.battleName");
  const label = `${name} ${t("battleDetail.battleChat")}`;
  const title = (
    <>
      <bdi>{name}</bdi> {t("battleDetail.battleChat")}
    </>
  );
  const badge = unread > 99 ? "99+" : unread;

  function dismiss() {
    setOpen(false);
    draft.setText("");
    button.current?.focus();
  }

  const content = (
    <>
      {isLoading ? (
        <WaitingMessages />
      ) : (
        <ChatMessages battleId={battle.id} messages={messages} userId={userId} />
      )}
      <ChatForm draft={draft} takesFocus={!isMobile} />
    </>
  );
  return (
    <>
      {isMobile ? (
        <ModalWrapper
          isOpen={isOpen}
          onDismiss={() => setOpen(false)}
          title={title}
          modalName="chat-modal"
          keepsText
        >
          {content}
        </ModalWrapper>
      ) : (
        isOpen && (
          <div
            className="popover chat"
            role="dialog"
            aria-label={label}
            onKeyDown={({ key }) => key === "Escape" && dismiss()}
          >
            <header className="chat__header">
              <h2>{title}</h2>
              <IconButton label={t("common.close")} onPress={dismiss}>
                <X className="icon" />
              </IconButton>
            </header>
            {content}
          </div>
        )
      )}
      <Button
        ref={button}
        id="battle-detail-page__absolute-chat-btn"
        size={isMobile ? "lg" : "md"}
        icon={<MessageSquare className="icon" />}
        aria-label={unread ? `${label} (${badge})` : label}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      >
        {t("battleDetail.action.chat")}
        {unread > 0 && <span className="count chat-button__count">{badge}</span>}
      </Button>
    </>
  );
}

function WaitingMessages() {
  const { t } = useTranslation();
  return (
    <div className="chat__waiting" role="status" aria-label={t("common.loading")}>
      <span className="skeleton" />
      <span className="skeleton" />
      <span className="skeleton" />
    </div>
  );
}
