import { accountService } from "../core/api/account/accountService";
import { authService } from "../core/api/auth/authService";
import type { AuthData } from "../core/api/auth/types";
import { describeError } from "../core/describeError";
import { fetchCountryName } from "../core/geoCountry";
import { hostedAuth } from "../core/session/hostedAuth";
import { logout, refreshSupabaseToken, setAuth } from "../core/session/session";
import { useSessionStore } from "../core/session/sessionStore";
import { showSocialLoginFailed } from "../core/session/socialSignIn";
import { tabStorage } from "../core/storage/browserStorage";
import { showBlockingAlert } from "../core/stores/alertStore";
import { translator } from "../i18n/translator";

const { t } = translator;

/**
 * Makes the app's session from the hosted sign-in's, or from what the provider's page has
 * put into the return address. Tells whether the user is signed in.
 */
export async function finishSocialSignIn(returned: URLSearchParams): Promise<boolean> {
  const refusal = returned.get("error");
  if (refusal) {
    const description = returned.get("error_description");
    console.error("Social sign-in refused:", refusal, description);
    showSocialLoginFailed(description);
    return false;
  }
  try {
    const record = await hostedSession(returned.get("code"));
    if (!record) {
      console.error("The social sign-in gave no session");
      showSocialLoginFailed();
      return false;
    }
    if (await accountService.checkLoginBlock(record.user?.email ?? "")) {
      await logout();
      showBlockingAlert({
        header: t("actionBlocked.actionBlocked"),
        message: t("actionBlocked.error423"),
      });
      return false;
    }
    await setAuth(record, record.access_token, true);
    void register(record);
    return true;
  } catch (error) {
    console.error("Social sign-in failed:", describeError(error));
    showSocialLoginFailed();
    tabStorage.remove("redirectAfterLogin");
    return false;
  }
}

/** A code is worth more than a session that is there already, which may be another account's. */
async function hostedSession(code: string | null): Promise<AuthData | null> {
  if (code) {
    const { error } = await (await hostedAuth()).exchangeCodeForSession(code);
    if (error) return null;
  }
  return refreshSupabaseToken();
}

/** Tells the back end of the session and of the user's country, while the user is on the way already. */
async function register({ access_token, refresh_token, user }: AuthData): Promise<void> {
  try {
    await authService.setSession({ access_token, refresh_token: refresh_token ?? "", remember_me: true });
  } catch (error) {
    console.warn("The session was not registered:", describeError(error));
  }
  try {
    const country = await fetchCountryName();
    const email = user?.email;
    const isStillSignedIn = email && useSessionStore.getState().user?.email === email;
    if (isStillSignedIn) await authService.setCountryAndEmail(country, email);
  } catch (error) {
    console.warn("The user's country was not recorded:", describeError(error));
  }
}
