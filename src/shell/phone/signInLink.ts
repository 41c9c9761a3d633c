import { Browser } from "@capacitor/browser";
import { describeError } from "../../core/describeError";
import { AppRoute } from "../../core/routes";
import { hostedAuth } from "../../core/session/hostedAuth";
import { isSignedIn, sessionReady, useSessionStore } from "../../core/session/sessionStore";
import { showSocialLoginFailed } from "../../core/session/socialSignIn";
import { useNavigationStore } from "../../core/stores/navigationStore";

/**
 * A sign-in that went through the in-app browser comes back as a link to the app. Anybody can make such
 * a link: it neither moves a signed-in user nor puts words on the screen.
 */
export async function openSignInLink(url: string): Promise<void> {
  if (!url.includes("auth/callback")) return;
  await Browser.close().catch(() => {});
  await sessionReady();
  if (isSignedIn(useSessionStore.getState())) return;
  try {
    const { searchParams } = new URL(url);
    const refusal = searchParams.get("error");
    const code = searchParams.get("code");
    if (refusal) {
      console.error("OAuth error from provider:", refusal, searchParams.get("error_description"));
      backToLogin();
    } else if (code) {
      const { error } = await (await hostedAuth()).exchangeCodeForSession(code);
      if (error) throw error;
      go(AppRoute.SOCIAL_CALLBACK);
    }
  } catch (error) {
    console.error("Deep link handling error:", describeError(error));
    backToLogin();
  }
}

function backToLogin(): void {
  go(AppRoute.LOGIN);
  showSocialLoginFailed();
}

function go(path: string): void {
  useNavigationStore.getState().navigate?.(path);
}
