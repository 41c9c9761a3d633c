import { Browser } from "@capacitor/browser";
import { describeError } from "../../core/describeError";
import { AppRoute } from "../../core/routes";
import { hostedAuth } from "../../core/session/hostedAuth";
import { showSocialLoginFailed } from "../../core/session/socialSignIn";
import { useNavigationStore } from "../../core/stores/navigationStore";

/** A sign-in that went through the in-app browser comes back as a link to the app. */
export async function openSignInLink(url: string): Promise<void> {
  if (!url.includes("auth/callback")) return;
  await Browser.close().catch(() => {});
  try {
    const { searchParams } = new URL(url);
    const refusal = searchParams.get("error");
    const code = searchParams.get("code");
    if (refusal) {
      const description = searchParams.get("error_description");
      console.error("OAuth error from provider:", refusal, description);
      backToLogin(description);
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

function backToLogin(reason?: string | null): void {
  go(AppRoute.LOGIN);
  showSocialLoginFailed(reason);
}

function go(path: string): void {
  useNavigationStore.getState().navigate?.(path);
}
