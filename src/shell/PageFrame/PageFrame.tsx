import { Suspense } from "react";
import { Outlet, ScrollRestoration } from "react-router";
import { useIsMobile } from "../../core/useIsMobile";
import { WaitingPage } from "../../ui/WaitingPage/WaitingPage";
import { AppHeader } from "../AppHeader/AppHeader";
import { MobileTabBar } from "../MobileTabBar/MobileTabBar";
import { useMenu } from "../menuStore";
import { SideMenu } from "../SideMenu/SideMenu";
import { UnsavedChangesGuard } from "../UnsavedChanges/UnsavedChangesGuard";
import "./PageFrame.css";

/** What stands around every signed-in page, and stays while the pages change. */
export default function PageFrame() {
  const isMobile = useIsMobile();
  const isMenuOpen = useMenu((menu) => menu.isOpen);
  const isCovered = isMobile && isMenuOpen;
  return (
    <>
      <AppHeader inert={isCovered} />
      <SideMenu />
      {/* A page opens at its top, and the way back leads to where one was. All pages opened by their address
          have the same key. */}
      <ScrollRestoration getKey={({ key, pathname }) => (key === "default" ? pathname : key)} />
      <main className="page-layout" inert={isCovered}>
        <Suspense fallback={<WaitingPage />}>
          <Outlet />
        </Suspense>
      </main>
      {isMobile && <MobileTabBar />}
      <UnsavedChangesGuard />
    </>
  );
}
