import { AppRoute, battlePath } from "../routes";
import { useNavigationStore } from "../stores/navigationStore";

export interface PushData {
  type?: string;
  battleId?: string;
}

const UUID_PATTERN = /^[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}$/i;

const ROUTES: Record<string, (data: PushData) => string> = {
  battle_invite: battleRoute,
  battle_update: battleRoute,
  chat_message: () => AppRoute.CUSTOMER_SUPPORT,
  deposit_complete: () => AppRoute.WALLET,
  wallet_update: () => AppRoute.WALLET,
};

function battleRoute({ battleId = "" }: PushData): string {
  return UUID_PATTERN.test(battleId) ? battlePath(battleId) : AppRoute.NOTIFICATIONS;
}

/** The page that a tapped push message opens. */
function routeForPush(data: PushData): string {
  const type = data.type ?? "";
  return Object.hasOwn(ROUTES, type)
    ? (ROUTES[type]?.(data) ?? AppRoute.NOTIFICATIONS)
    : AppRoute.NOTIFICATIONS;
}

let pendingRoute: string | null = null;

export function takePendingPushRoute(): string | null {
  const path = pendingRoute;
  pendingRoute = null;
  return path;
}

/** A message may be tapped before the router stands; its page then opens as soon as it does. */
export function openPushRoute(data: PushData): void {
  const { navigate } = useNavigationStore.getState();
  if (navigate) navigate(routeForPush(data));
  else pendingRoute = routeForPush(data);
}
