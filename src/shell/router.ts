import { createBrowserRouter } from "react-router";
import { AppRoute } from "../core/routes";
import { isSignedIn, useSessionStore } from "../core/session/sessionStore";
import { useNavigationStore } from "../core/stores/navigationStore";
import { takeRedirectAfterLogin } from "./guards";
import { routes } from "./routes";
import { withoutAsking } from "./UnsavedChanges/withoutAsking";

export const router = createBrowserRouter(routes);

/** Settles when the first page, or at least its frame, can render in one go. */
export const firstPageLoaded = new Promise<void>((resolve) => {
  if (router.state.initialized) return resolve();
  const stop = router.subscribe(({ initialized }) => {
    if (!initialized) return;
    stop();
    resolve();
  });
});

useNavigationStore.getState().setNavigate((path) =>
  // Nobody goes back from the login to the page that a session has just left.
  withoutAsking(() => router.navigate(path, { replace: path === AppRoute.LOGIN })),
);

/** A fresh sign-in leads to the page that was asked for, else the guard picks the landing. */
useSessionStore.subscribe((session, before) => {
  if (!before.isInitialized || isSignedIn(before) || !isSignedIn(session)) return;
  const path = takeRedirectAfterLogin();
  void (path ? router.navigate(path, { replace: true }) : router.revalidate());
});
