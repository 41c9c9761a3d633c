import { Outlet } from "react-router";
import { usePresenceSocket } from "../core/live/usePresenceSocket";
import { Queries } from "../core/Queries";
import { isSignedIn, useSessionStore } from "../core/session/sessionStore";
import { ControlsLocale } from "../ui/ControlsLocale";

/** The signed-in pages. They are gone at once when the session ends. */
export default function PrivateArea() {
  usePresenceSocket();
  const hasSession = useSessionStore(isSignedIn);
  return (
    <ControlsLocale>
      <Queries>{hasSession && <Outlet />}</Queries>
    </ControlsLocale>
  );
}
