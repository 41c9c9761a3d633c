/*
 * Nests the router in `AuthProvider`, and both in `ErrorBoundary`, so that pages and provider
 * alike render inside the boundary.
 */
import { RouterProvider } from "react-router/dom";
import { AuthProvider } from "../core/session/AuthProvider";
import { ErrorBoundary } from "./ErrorBoundary";
import { router } from "./router";

export function App() {
  return (
    <ErrorBoundary>
      <AuthProvider>
        <RouterProvider router={router} />
      </AuthProvider>
    </ErrorBoundary>
  );
}
