/*
 * Takes a path and a token from the page's query, makes them into an address on the trading
 * platform and shows that in a frame, or goes back when no such address can be made. While the
 * frame is mounted, messages it posts to the window steer the app: they open outside pages, switch
 * to battles or missions, or go back. The frame's ref ties the two halves together, since the
 * listener accepts messages from that very window only.
 */
import { ArrowLeft } from "lucide-react";
import { type RefObject, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate, useSearchParams } from "react-router";
import { ARENA_ORIGIN, arenaAddress } from "../../core/arena/arenaAddress";
import { openExternalUrl } from "../../core/platform/browser";
import { AppRoute } from "../../core/routes";
import { openJoinBattlesSite, openMissions } from "../../core/session/authRelay";
import { useBattleViewStore } from "../../core/stores/battleViewStore";
import { useGoBack } from "../../core/useGoBack";
import { IconButton } from "../../ui/IconButton/IconButton";
import { Spinner } from "../../ui/Spinner/Spinner";
import "./ArenaPage.css";

/** The phone's arena: the trading platform in a frame, signed in, and obeyed where it asks for the app. */
export function ArenaPage() {
  const [query] = useSearchParams();
  const address = signedInAddress(query.get("path") ?? "", query.get("token"));
  return address ? <Arena address={address} /> : <GoBack />;
}

/** The token goes to the trading platform only, whatever the path says. */
function signedInAddress(path: string, token: string | null): string | null {
  // Without a token there is no address at all, so the platform is not opened signed out.
  const address = token ? arenaAddress(path) : null;
  if (!address || !token) return null;
  // `set` replaces a token the path may already carry, and encodes the value.
  address.searchParams.set("token", token);
  return address.href;
}

function Arena({ address }: { address: string }) {
  const { t } = useTranslation();
  const frame = useRef<HTMLIFrameElement>(null);
  // Goes from false to true on the first load and is not reset, so later page changes inside the
  // frame do not bring the spinner back.
  const [isLoaded, setIsLoaded] = useState(false);
  const goBack = useGoBack(AppRoute.BATTLES);
  useArenaMessages(frame, goBack);

  return (
    <main className="arena">
      <iframe
        ref={frame}
        className="arena__frame"
        src={address}
        title="Trading Arena"
        allow="fullscreen"
        onLoad={() => setIsLoaded(true)}
      />
      {/* The platform brings its own way back. Until it stands, nobody is held here. */}
      {!isLoaded && (
        <div className="arena__waiting">
          <IconButton className="arena__back" label={t("common.back")} onPress={goBack}>
            <ArrowLeft className="icon icon--directional" />
          </IconButton>
          <Spinner label={t("common.loading")} />
        </div>
      )}
    </main>
  );
}

function GoBack() {
  const goBack = useGoBack(AppRoute.BATTLES);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, and only from a page that stays mounted.
  useEffect(() => {
    // The step back waits for a timer so that a mount which is undone at once, as in StrictMode,
    // can cancel it. Called directly, it would go back twice there.
    const timer = setTimeout(goBack);
    return () => clearTimeout(timer);
  }, []);
  return null;
}

/**
 * The fields come from another page and may hold anything, so each reaction checks the type of
 * what it uses.
 */
interface ArenaMessage {
  type?: unknown;
  url?: unknown;
  path?: unknown;
}

function useArenaMessages(frame: RefObject<HTMLIFrameElement | null>, goBack: () => void): void {
  const navigate = useNavigate();

  useEffect(() => {
    // Replaces the arena's entry in the history, so that going back from the battles does not land
    // in the arena again.
    const openBattles = () => void navigate(AppRoute.BATTLES, { replace: true });
    const openMissionsTab = () => {
      // The tab is set before the route changes, so the store already holds it when the new page
      // renders.
      useBattleViewStore.getState().setBattleTab("missions");
      openBattles();
    };
    const reactions: Record<string, (message: ArenaMessage) => void> = {
      OPEN_EXTERNAL_URL({ url }) {
        if (typeof url === "string" && url) void openExternalUrl(url);
      },
      OPEN_JOIN_BATTLE() {
        openBattles();
        void openJoinBattlesSite();
      },
      OPEN_JOIN_MISSION() {
        openMissionsTab();
        void openMissions();
      },
      NAVIGATE_BACK({ path }) {
        // "/missions/7" leads to the missions tab; another path, or none, means a plain step back.
        if (typeof path === "string" && path.startsWith("/missions")) openMissionsTab();
        else goBack();
      },
    };

    function react({ origin, source, data }: MessageEvent<ArenaMessage | null>) {
      // Origin and source must both match: another window of the same platform has the right
      // origin but is not this frame.
      if (origin !== ARENA_ORIGIN || source !== frame.current?.contentWindow) return;
      const type = String(data?.type);
      // Only own keys count. A type such as "toString" would otherwise find a function inherited
      // from Object. Data that is null gives the type "undefined", which has no reaction.
      if (data && Object.hasOwn(reactions, type)) reactions[type]?.(data);
    }
    window.addEventListener("message", react);
    return () => window.removeEventListener("message", react);
  }, [frame, goBack, navigate]);
}
