/*
 * Loads a ticket's messages, follows its live stream, and shows the conversation, a failure or
 * placeholders with the answer form beneath. The form stands outside that choice, so it stays
 * mounted, with what is typed in it, when the part above changes.
 */
import { useTranslation } from "react-i18next";
import { useSupportMessages } from "../../../core/api/support/supportQueries";
import { useSupportTicketStream } from "../../../core/live/supportTicketStream";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { AnswerForm } from "./AnswerForm";
import { TicketMessages } from "./TicketMessages";
import "./SupportTicketChat.css";

interface SupportTicketChatProps {
  ticketId: string | number;
  /** Nobody waits for an answer any more. */
  isSettled: boolean;
}

export function SupportTicketChat({ ticketId, isSettled }: SupportTicketChatProps) {
  const { t } = useTranslation();
  const { data: messages, errorUpdateCount, refetch } = useSupportMessages(ticketId);
  const stream = useSupportTicketStream(ticketId);
  // They are asked for every few seconds: each try would show the skeleton again.
  const hasFailed = !messages && errorUpdateCount > 0;
  // Answering needs the stream to be past its loading, and the messages to have arrived or failed
  // at least once. A history that can't be loaded therefore doesn't keep anybody from writing.
  return (
    <>
      {messages && <TicketMessages messages={messages} isSettled={isSettled} />}
      {!messages && (
        <div className="ticket-chat__waiting">
          {hasFailed ? (
            <LoadFailure message={t("common.error")} onRetry={refetch} />
          ) : (
            [1, 2, 3].map((message) => (
              <div key={message} className="skeleton">
                {t("common.loading")}
              </div>
            ))
          )}
        </div>
      )}
      <AnswerForm ticketId={ticketId} isReady={(messages !== undefined || hasFailed) && !stream.isLoading} />
    </>
  );
}
