/*
 * Signs the user in through Google, Apple or Facebook and ends with a session at the hosted auth
 * service. On a native platform Google and Apple give an identity token, which is exchanged for
 * session tokens and set on the hosted client before the app goes to the callback route. All other
 * cases start an OAuth flow whose return address carries the referral code. Native failures end in
 * an alert, while failures to start the OAuth flow are thrown to the caller.
 */
import { Browser } from "@capacitor/browser";
import { translator } from "../../i18n/translator";
import {
  ANDROID_RETURN_PAGE,
  APP_URL_SCHEME,
  APPLE_SERVICE_ID,
  GOOGLE_CLIENT_ID,
  HOSTED_AUTH_KEY,
  HOSTED_AUTH_URL,
  IS_ANDROID,
  IS_IOS,
  IS_NATIVE_PLATFORM,
} from "../../settings";
import { describeError } from "../describeError";
import { AppleSignIn, GoogleSignIn } from "../platform/nativeSignIn";
import { AppRoute } from "../routes";
import { showBlockingAlert } from "../stores/alertStore";
import { useNavigationStore } from "../stores/navigationStore";
import { hostedAuth } from "./hostedAuth";
import { referralCode } from "./referralCode";

export type SocialProvider = "google" | "apple" | "facebook";

const GOOGLE_SCOPES = ["profile", "email"];

export async function initializeNativeSignIn(): Promise<void> {
  // A failed initialization is swallowed, so awaiting this never rejects; a later sign-in then
  // reports its own error.
  await GoogleSignIn.initialize({
    clientId: GOOGLE_CLIENT_ID,
    scopes: GOOGLE_SCOPES,
    grantOfflineAccess: true,
  }).catch(() => {});
}

/**
 * On the phone, Google and Apple have sheets of their own. Everything else leads to the
 * provider's page, which comes back to the social sign-in return page.
 */
export async function loginWithSocialMedia(provider: SocialProvider): Promise<void> {
  if (IS_NATIVE_PLATFORM && provider !== "facebook") return signInNatively(provider);

  // On the web the auth client itself leaves for the provider's page. On a native platform that
  // redirect is skipped, and the address comes back in data.url to be opened below.
  const { data, error } = await (await hostedAuth()).signInWithOAuth({
    provider,
    options: {
      redirectTo: returnAddress(),
      skipBrowserRedirect: IS_NATIVE_PLATFORM,
      queryParams: provider === "facebook" ? { display: "popup" } : { prompt: "select_account" },
    },
  });
  if (error) {
    console.error("Social login error:", describeError(error));
    throw new Error(error.status ? `${error.message} (status: ${error.status})` : error.message);
  }
  if (IS_NATIVE_PLATFORM) await openProviderPage(data.url);
}

function returnAddress(): string {
  const code = referralCode();
  // An empty code adds nothing to the address, while a code such as "a b" ends it with
  // "?referralCode=a%20b".
  return `${returnPage()}${code && `?referralCode=${encodeURIComponent(code)}`}`;
}

function returnPage(): string {
  // Android has to be asked before the general native check, which would otherwise give it the
  // address with the app's own scheme.
  if (IS_ANDROID) return ANDROID_RETURN_PAGE;
  if (IS_NATIVE_PLATFORM) return `${APP_URL_SCHEME}://auth/callback`;
  return `${window.location.origin}${AppRoute.SOCIAL_CALLBACK}`;
}

async function openProviderPage(url: string | null): Promise<void> {
  if (!url) {
    console.error("OAuth signIn returned no URL");
    throw new Error("OAuth provider did not return a login URL");
  }
  // Unlike a missing address, a browser that won't open is not thrown: the user gets an alert, and
  // the caller sees a normal return.
  try {
    await Browser.open({ url });
  } catch (error) {
    console.error("Failed to open browser for OAuth:", describeError(error));
    showBlockingAlert({
      header: translator.t("auth.browserError", "Browser Error"),
      message: translator.t("auth.browserErrorMsg", "Could not open the login page. Please try again."),
    });
  }
}

interface IdentityToken {
  idToken: string;
  /** The raw nonce whose hash the provider has signed. */
  nonce?: string;
}

const IDENTITY_TOKENS = { google: googleToken, apple: appleToken };
/**
 * Fragments looked for, case-sensitively, in the error's text. A match means that the user closed
 * the sheet, which ends the sign-in without an alert.
 */
const BACKED_OUT = ["canceled", "cancelled", "user_canceled", "1001"];

async function signInNatively(provider: keyof typeof IDENTITY_TOKENS): Promise<void> {
  try {
    const tokens = await exchangeToken(provider, await IDENTITY_TOKENS[provider]());
    const { error } = await (await hostedAuth()).setSession(tokens);
    // The auth client returns its error instead of throwing it, so it is thrown here to share the
    // handling below.
    if (error) throw error;
    // Must come after the session is set. Until the router has registered its function nothing is
    // called, and the session stands without a change of page.
    useNavigationStore.getState().navigate?.(AppRoute.SOCIAL_CALLBACK);
  } catch (error) {
    const message = describeError(error);
    if (BACKED_OUT.some((sign) => message.includes(sign))) return;
    console.error("Native social sign-in error:", message);
    showSocialLoginFailed();
  }
}

/** `reason` is what the provider says of it. */
export function showSocialLoginFailed(reason?: string | null): void {
  showBlockingAlert({
    header: translator.t("auth.socialLoginFailed", "Login Failed"),
    message:
      reason || translator.t("auth.socialLoginError", "Social login was not completed. Please try again."),
  });
}

async function googleToken(): Promise<IdentityToken> {
  // Without a nonce, as on platforms other than iOS, the field is left out of the sign-in options,
  // and JSON.stringify drops it from the exchange request.
  const nonce = IS_IOS ? await createNonce() : undefined;
  const answer = await GoogleSignIn.signIn({
    scopes: GOOGLE_SCOPES,
    serverClientId: GOOGLE_CLIENT_ID,
    ...(nonce && { nonce: nonce.hashed }),
  });
  const idToken = answer.authentication?.idToken;
  if (!idToken) throw new Error("No ID token from Google");
  return { idToken, nonce: nonce?.raw };
}

async function appleToken(): Promise<IdentityToken> {
  const nonce = await createNonce();
  const answer = await AppleSignIn.authorize({
    clientId: APPLE_SERVICE_ID,
    redirectURI: `${HOSTED_AUTH_URL}/auth/v1/callback`,
    scopes: "email name",
    nonce: nonce.hashed,
  });
  const idToken = answer.response?.identityToken;
  if (!idToken) throw new Error("No identity token from Apple");
  return { idToken, nonce: nonce.raw };
}

async function createNonce(): Promise<{ raw: string; hashed: string }> {
  const raw = hex(crypto.getRandomValues(new Uint8Array(32)));
  // The hash is taken over the 64 hex characters of the raw nonce, not over its 32 bytes, because
  // that text is what the exchange sends.
  const digest = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(raw));
  return { raw, hashed: hex(new Uint8Array(digest)) };
}

function hex(bytes: Uint8Array): string {
  // Padding keeps two characters for each byte: 10 becomes "0a", not "a".
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
}

async function exchangeToken(provider: SocialProvider, { idToken, nonce }: IdentityToken) {
  const answer = await fetch(`${HOSTED_AUTH_URL}/auth/v1/token?grant_type=id_token`, {
    method: "POST",
    headers: { "Content-Type": "application/json", apikey: HOSTED_AUTH_KEY },
    body: JSON.stringify({ provider, id_token: idToken, nonce }),
  });
  if (!answer.ok) {
    // The answer's text becomes the error's message, so signInNatively also searches it for signs
    // of a cancelled sign-in.
    const message = (await answer.text()) || "Failed to authenticate with provider";
    console.error("signInWithIdToken error:", answer.status);
    throw new Error(message);
  }
  const { access_token, refresh_token } = (await answer.json()) as {
    access_token: string;
    refresh_token: string;
  };
  return { access_token, refresh_token };
}
