import { lazy, Suspense } from "react";
import { Outlet, useRouteError } from "react-router";
import { lazyPart } from "../core/lazyPart";
import { useSessionStore } from "../core/session/sessionStore";
import { useAlertStore } from "../core/stores/alertStore";
import { useToastStore } from "../core/stores/toastStore";
import { withTexts } from "../i18n/translator";
import { IS_NATIVE_PLATFORM } from "../settings";
import { DocumentTitle } from "./DocumentTitle";

const BlockingAlerts = lazyPart(() => import("./BlockingAlerts"));
const Toasts = lazyPart(() => import("./Toasts/Toasts"));
const PhoneApp = lazy(() => import("./phone/PhoneApp"));
const GlobalModals = lazyPart(() => withTexts(import("./GlobalModals")));

/** What stands on every page. Whatever floats above it is loaded when first needed. */
export function Root() {
  const hasAlerts = useAlertStore(({ alerts }) => alerts.length > 0);
  const hasToasts = useToastStore(({ toasts }) => toasts.length > 0);
  const isSignedIn = useSessionStore(({ accessToken }) => accessToken !== null);
  return (
    <>
      <DocumentTitle />
      <Suspense>
        {/* No page shows before the lock can cover it. */}
        {IS_NATIVE_PLATFORM && <PhoneApp />}
        <Suspense>
          <Outlet />
        </Suspense>
      </Suspense>
      <Suspense>{isSignedIn && <GlobalModals />}</Suspense>
      <Suspense>{hasAlerts && <BlockingAlerts />}</Suspense>
      <Suspense>{hasToasts && <Toasts />}</Suspense>
    </>
  );
}

/** Hands an error of a page up to the error boundary, which stands around everything. */
export function RouteError(): never {
  throw useRouteError();
}
