import { cleanup } from "@testing-library/react";
import { afterEach } from "vitest";

// jsdom has no CSS object; modals and popovers escape ids with it.
globalThis.CSS = {
  escape: (text: string) => text.replace(/[^\w-]/g, "\\$&"),
  supports: () => false,
} as unknown as typeof CSS;

afterEach(() => {
  // The back end's tests have no window.
  if (typeof window === "undefined") return;
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
});
