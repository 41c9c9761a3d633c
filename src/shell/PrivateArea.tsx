import { Outlet } from "react-router";
import { isSignedIn, useSessionStore } from "../core/session/sessionStore";

/** The signed-in pages. They are gone at once when the session ends. */
export function PrivateArea() {
  return useSessionStore(isSignedIn) ? <Outlet /> : null;
}
