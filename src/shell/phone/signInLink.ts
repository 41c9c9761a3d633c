import { Browser } from "@capacitor/browser";
import { describeError } from "../../core/describeError";
import { AppRoute } from "../../core/routes";
import { hostedAuth } from "../../core/session/hostedAuth";
import { useNavigationStore } from "../../core/stores/navigationStore";

/** A sign-in that went through the in-app browser comes back as a link to the app. */
export async function openSignInLink(url: string): Promise<void> {
  if (!url.includes("auth/callback")) return;
  const go = (path: string) => useNavigationStore.getState().navigate?.(path);
  await Browser.close().catch(() => {});
  try {
    const { searchParams } = new URL(url);
    const code = searchParams.get("code");
    if (searchParams.has("error")) {
      console.error(
        "OAuth error from provider:",
        searchParams.get("error"),
        searchParams.get("error_description"),
      );
      go(AppRoute.LOGIN);
    } else if (code) {
      const { error } = await (await hostedAuth()).exchangeCodeForSession(code);
      if (error) console.error("Deep link code exchange failed:", error.message);
      go(error ? AppRoute.LOGIN : AppRoute.SOCIAL_CALLBACK);
    }
  } catch (error) {
    console.error("Deep link handling error:", describeError(error));
    go(AppRoute.LOGIN);
  }
}
