import { Outlet } from "react-router";
import { usePresenceSocket } from "../core/live/usePresenceSocket";
import { isSignedIn, useSessionStore } from "../core/session/sessionStore";

/** The signed-in pages. They are gone at once when the session ends. */
export function PrivateArea() {
  usePresenceSocket();
  return useSessionStore(isSignedIn) ? <Outlet /> : null;
}
