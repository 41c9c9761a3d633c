import { Suspense } from "react";
import { Outlet } from "react-router";

/** The shell of a signed-in page. */
export default function PageFrame() {
  return (
    <main className="page-layout">
      <Suspense>
        <Outlet />
      </Suspense>
    </main>
  );
}
