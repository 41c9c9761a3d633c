import { API_BASE } from "../../settings";

export interface StreamState<Data> {
  data: Data;
  error: Error | null;
  isLoading: boolean;
}

interface StreamRules {
  path: string;
  token: string;
  received(data: unknown): void;
  /** An event that is not JSON, or not what `received` can use; the stream goes on. */
  unreadable(error: Error): void;
  /** The stream has failed and is closed: the browser's own reconnection would not know a new token. */
  failed(): void;
}

/** Follows an event stream until the returned function is called. Its address holds the token: never log it. */
export function openEventStream({ path, token, ...rules }: StreamRules): () => void {
  const source = new EventSource(`${API_BASE}/${path}?token=${encodeURIComponent(token)}`);
  source.onmessage = (event) => {
    try {
      rules.received(JSON.parse(event.data));
    } catch {
      rules.unreadable(new Error("Failed to parse SSE data"));
    }
  };
  source.onerror = () => {
    source.close();
    rules.failed();
  };
  return () => source.close();
}
