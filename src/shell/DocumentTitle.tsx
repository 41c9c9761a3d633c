import { useEffect } from "react";
import { useLocation } from "react-router";
import { pageTitle } from "./pageTitles";

/** Keeps the name of the browser's tab, and of the page on a phone's home screen, in step with the path. */
export function DocumentTitle() {
  const { pathname } = useLocation();

  useEffect(() => {
    const title = pageTitle(pathname);
    document.title = title;
    document.querySelector('meta[name="apple-mobile-web-app-title"]')?.setAttribute("content", title);
  }, [pathname]);

  return null;
}
