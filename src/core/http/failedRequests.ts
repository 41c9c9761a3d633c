import type { AxiosError } from "axios";
import { translator } from "../../i18n/translator";
import { BattleErrorType } from "../api/enums";
import { AppRoute } from "../routes";
import { showBlockingAlert } from "../stores/alertStore";
import { useBattleModalStore } from "../stores/battleModalStore";
import { useNavigationStore } from "../stores/navigationStore";
import { holdsTypedText } from "../typedText";
import { serverMessage } from "./serverMessage";
import { logoutFromOutside } from "./sessionSlot";

/** What a request rejects with when its failure has already sent the user to the error page. */
interface NavigationError extends Error {
  isNavigationError: true;
  config: AxiosError["config"];
}

let hasRedirected = false;

/** Leads to the error page, once per page load: the first of several failures wins. */
function redirectToErrorPage(code: BattleErrorType): void {
  if (hasRedirected) return;
  hasRedirected = true;
  navigate(`${AppRoute.ERROR}?error=${code}`);
}

function navigate(path: string): void {
  useNavigationStore.getState().navigate?.(path);
}

/**
 * First reaction to every failed request. Some failures belong to the whole app (error
 * page, battle error modal, alert, logout); the rest goes on to whoever asked.
 */
export async function handleResponseError(error: AxiosError): Promise<never> {
  const url = error.config?.url ?? "";
  if (!error.response) {
    // The connection may be back by the time that it is asked about.
    if (navigator.onLine && !error.message?.includes("canceled"))
      leavePage(error, leaveUnlessOffline, OFFLINE_NEWS_MS);
    throw error;
  }
  const { status, data } = error.response;
  const failure: Failure = { error, data, url, message: serverMessage(data) };
  const react = REACTIONS[status] ?? (status >= 500 ? serverError : unknownError);
  const reason = react(failure) ?? error;
  if (reason === error && status < 422) console.error("❌ Response Error:", status, url.split("?")[0]);
  throw reason;
}

/** The browser learns of a lost connection a moment after the first request has failed by it. */
const OFFLINE_NEWS_MS = 500;

/** A page that comes back from the browser's memory hears only then that leaving it cut its requests off. */
let cameBackAt = 0;
window.addEventListener("pageshow", ({ persisted }) => {
  if (persisted) cameBackAt = Date.now();
});

/** Without a connection the page on screen is worth more than the error page. */
function leaveUnlessOffline(): void {
  const wasCutOff = Date.now() - cameBackAt < 2 * OFFLINE_NEWS_MS;
  if (navigator.onLine && !wasCutOff) redirectToErrorPage(BattleErrorType.UNKNOWN_ERROR);
}

interface Failure {
  error: AxiosError;
  data: unknown;
  url: string;
  message: string | undefined;
}

/**
 * Leaves the page unless the request stays on it, which a query says only once it has heard of the
 * failure. Where somebody is writing by then, a read that failed late is worth less than the text.
 */
function leavePage({ config }: AxiosError, leave: () => void, delay = 0): undefined {
  setTimeout(() => {
    const isLateRead = config?.method?.toLowerCase() === "get" && holdsTypedText();
    const stays =
      config?.staysOnPage === "unlessAwaited" ? !config._isAwaited?.() : Boolean(config?.staysOnPage);
    if (!stays && !isLateRead) leave();
  }, delay);
}

/** Leads to the error page. Whoever gets by without the answer hears what the server said instead. */
function redirected(error: AxiosError, code: BattleErrorType, message: string): NavigationError | undefined {
  const { config } = error;
  if (config?.staysOnPage === true) return;
  leavePage(error, () => redirectToErrorPage(code));
  return Object.assign(new Error(message), { isNavigationError: true as const, config });
}

const leaveToCaller = () => undefined;
const denyAccess = ({ error }: Failure) =>
  leavePage(error, () => redirectToErrorPage(BattleErrorType.ACCESS_DENIED));
const serverError = ({ error }: Failure) =>
  redirected(error, BattleErrorType.SYSTEM_ERROR, "Server error - redirecting");
const unknownError = ({ error }: Failure) =>
  redirected(error, BattleErrorType.UNKNOWN_ERROR, "Unknown error - redirecting");

/** Each gives what the request rejects with, where that is not the failure itself. */
const REACTIONS: Record<number, (failure: Failure) => NavigationError | undefined> = {
  400: badRequest,
  401: leaveToCaller,
  403: leaveToCaller,
  404: leaveToCaller,
  405: denyAccess,
  406: denyAccess,
  409: conflict,
  422: unprocessable,
  423: locked,
};

/** Battle addresses whose 400 answers the screens explain themselves. */
const EXPLAINED_BY_SCREENS = ["/invitation/", "/request"];

function badRequest({ error, url, message }: Failure): NavigationError | undefined {
  if (message === "You are already participating in this battle") {
    const { closeBattleFlowModal, openBattleErrorModal } = useBattleModalStore.getState();
    closeBattleFlowModal();
    openBattleErrorModal(BattleErrorType.ALREADY_PARTICIPATING);
    const battleId = url.match(/invitation\/([^/]+)\/request/)?.[1];
    if (battleId) navigate(`${AppRoute.BATTLES}/${battleId}`);
    return;
  }
  if (url.includes("/battles/") && !EXPLAINED_BY_SCREENS.some((part) => url.includes(part))) {
    return redirected(error, BattleErrorType.INVALID_BATTLE_LINK, "Invalid battle link - redirecting");
  }
}

const CONFLICT_ERRORS: Record<string, BattleErrorType> = {
  DUAL: BattleErrorType.DUAL_BATTLE_PERMISSION,
  PRIVATE: BattleErrorType.PRIVATE_BATTLE_PERMISSION,
};

function conflict({ error, data }: Failure): undefined {
  // An empty body arrives as an empty text.
  if (!data || typeof data !== "string") return;
  const errorType = CONFLICT_ERRORS[data];
  if (errorType) useBattleModalStore.getState().openBattleErrorModal(errorType);
  leavePage(error, () => navigate(AppRoute.BATTLES));
}

function unprocessable({ error, url, message }: Failure): undefined {
  if (message === "New password should be different from the old password.") {
    showBlockingAlert({
      header: translator.t("auth.formError.invalidPassword"),
      message: translator.t("auth.formError.invalidPasswordMsg"),
    });
  } else if (!url.includes("reward_conversion")) {
    leavePage(error, () => redirectToErrorPage(BattleErrorType.UNKNOWN_ERROR));
  }
}

function locked({ message }: Failure): undefined {
  showBlockingAlert({
    header: translator.t("actionBlocked.actionBlocked"),
    message: translator.t("actionBlocked.error423"),
  });
  if (message === "Login was blocked by admin") void logoutFromOutside();
}
