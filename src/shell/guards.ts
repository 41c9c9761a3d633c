import { type LoaderFunctionArgs, replace } from "react-router";
import { AppRoute } from "../core/routes";
import { isSignedIn, sessionReady, useSessionStore } from "../core/session/sessionStore";
import { tabStorage } from "../core/storage/browserStorage";

/*
 * Guards replace the entry that they turn away: a redirect that adds one would catch every Back.
 */

/** The private page that a signed-out user asked for; the sign-in leads on to it. */
const REDIRECT_AFTER_LOGIN = "redirectAfterLogin";

export function takeRedirectAfterLogin(): string | null {
  const path = tabStorage.get(REDIRECT_AFTER_LOGIN);
  tabStorage.remove(REDIRECT_AFTER_LOGIN);
  return path;
}

export async function privateGuard({ request }: LoaderFunctionArgs) {
  await sessionReady();
  if (isSignedIn(useSessionStore.getState())) return null;
  const { pathname, search } = new URL(request.url);
  tabStorage.set(REDIRECT_AFTER_LOGIN, pathname + search);
  throw replace(AppRoute.LOGIN);
}

/**
 * The query with which a payment leads back to any address. Where that shows no page it goes on to the
 * next one, which tells how the payment ended; other parameters, such as sign-in codes, do not.
 */
function paymentReturn({ url }: Request): string {
  const { search, searchParams } = new URL(url);
  return searchParams.has("paymentStatus") ? search : "";
}

/** Without a token the arena only sends back where the user came from. */
export async function arenaGuard(args: LoaderFunctionArgs) {
  await privateGuard(args);
  const payment = paymentReturn(args.request);
  if (payment && !new URLSearchParams(payment).has("token")) throw replace(AppRoute.BATTLES + payment);
  return null;
}

export async function publicGuard({ request }: LoaderFunctionArgs) {
  await sessionReady();
  if (isSignedIn(useSessionStore.getState())) throw replace(AppRoute.BATTLES + paymentReturn(request));
  return null;
}

/** The query goes along: a payment may lead back to an address that has no page. */
export async function toBattles({ request }: LoaderFunctionArgs) {
  await sessionReady();
  throw replace(AppRoute.BATTLES + new URL(request.url).search);
}
