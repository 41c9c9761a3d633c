/*
 * Follows the event stream of a support ticket, one connection per ticket id, and reopens it after
 * a failure. `follow` opens the stream and `retry` plans the next `follow`, sharing the count of
 * attempts, until an event resets the count or the retries run out.
 */
import { authService } from "../api/auth/authService";
import { invalidate } from "../api/invalidate";
import { supportKeys } from "../api/support/supportQueries";
import { describeError } from "../describeError";
import { createChannel } from "./channel";
import { openEventStream, type StreamState } from "./eventStream";

const SSE_MAX_RETRIES = 3;
const SSE_RETRY_BASE_MS = 1000;

type TicketStream = StreamState<unknown>;

const { useChannel } = createChannel<TicketStream>(
  { data: null, error: null, isLoading: true },
  ({ token: sessionToken, topic: ticketId, update }) => {
    let attempts = 0;
    // Clearing the timer is not enough: `retry` may still be waiting for a token and would set a
    // new one.
    let isLeft = false;
    let reopening: ReturnType<typeof setTimeout>;
    let close = () => {};

    function follow(token: string) {
      close = openEventStream({
        path: `support/stream/${encodeURIComponent(ticketId)}`,
        token,
        received(data) {
          attempts = 0;
          update(() => ({ data, error: null, isLoading: false }));
          invalidate(supportKeys.messages);
        },
        unreadable: (error) => update(() => ({ error, isLoading: false })),
        failed: () => void retry(token),
      });
    }

    async function retry(token: string) {
      // The state keeps its last data and shows no error until this point.
      if (attempts === SSE_MAX_RETRIES) {
        const error = new Error("SSE connection failed after max retries");
        return update(() => ({ error, isLoading: false }));
      }
      // The count is read before it rises: 0, 1 and 2 give 1000, 2000 and 4000 ms.
      const delay = SSE_RETRY_BASE_MS * 2 ** attempts++;
      // Only the first retry asks for a token; if none comes, the one that failed is used again.
      const nextToken = (attempts === 1 && (await freshToken())) || token;
      if (!isLeft) reopening = setTimeout(() => follow(nextToken), delay);
    }

    follow(sessionToken);
    return () => {
      isLeft = true;
      clearTimeout(reopening);
      close();
    };
  },
);

/** For the stream alone; the session keeps its own. */
async function freshToken(): Promise<string | undefined> {
  try {
    return (await authService.refreshToken())?.access_token;
  } catch (error) {
    console.warn("No fresh token for the ticket stream:", describeError(error));
  }
}

/** Fetches a ticket's messages anew whenever the server signals a change of it. */
export function useSupportTicketStream(ticketId: string | number): TicketStream {
  return useChannel((stream) => stream, String(ticketId));
}
