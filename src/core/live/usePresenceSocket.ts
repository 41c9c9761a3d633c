import { useEffect } from "react";
import { describeError } from "../describeError";
import { useSessionStore } from "../session/sessionStore";

/** Keeps the user's presence channel open. Its code loads with the first signed-in page. */
export function usePresenceSocket(): void {
  const hasUser = useSessionStore(({ user }) => user?.id !== undefined);
  useEffect(() => {
    if (!hasUser) return;
    const held = import("./presence").then(({ holdPresence }) => holdPresence());
    held.catch((error) => console.error("Failed to create WebSocket:", describeError(error)));
    return () => void held.then((release) => release()).catch(() => {});
  }, [hasUser]);
}
