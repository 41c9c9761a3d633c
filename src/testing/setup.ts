import { cleanup, configure } from "@testing-library/react";
import { afterEach, beforeAll } from "vitest";

// A busy machine may take its time; a fault is still found.
configure({ asyncUtilTimeout: 5000 });

// jsdom has no CSS object; modals and popovers escape ids with it.
globalThis.CSS = {
  escape: (text: string) => text.replace(/[^\w-]/g, "\\$&"),
  supports: () => false,
} as unknown as typeof CSS;

// Nor does it lay anything out: its observers have nothing to report.
class Observer {
  observe() {}
  unobserve() {}
  disconnect() {}
}
Object.assign(globalThis, { ResizeObserver: Observer, IntersectionObserver: Observer });
if (typeof window !== "undefined") Element.prototype.scrollTo = () => {};

// The oldest browsers that the client is built for lack it.
if (typeof window !== "undefined") Reflect.deleteProperty(URL, "canParse");

// Test files run side by side in one process, where all channels of a name would hear each other.
const testFile = Math.random();
globalThis.BroadcastChannel = class extends BroadcastChannel {
  constructor(name: string) {
    super(`${name} ${testFile}`);
  }
};

// Screens render with all English texts, as they do behind the login page.
beforeAll(async () => {
  if (typeof window !== "undefined") await (await import("../i18n/translator")).loadAllTexts();
});

afterEach(() => {
  // The back end's tests have no window.
  if (typeof window === "undefined") return;
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
});
