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
Element.prototype.scrollTo = () => {};

// The oldest browsers that the client is built for lack it.
Reflect.deleteProperty(URL, "canParse");

// Test files run side by side in one process, where all channels of a name would hear each other.
const testFile = Math.random();
globalThis.BroadcastChannel = class extends BroadcastChannel {
  constructor(name: string) {
    super(`${name} ${testFile}`);
  }
};

// Screens render with all English texts, as they do behind the login page.
beforeAll(async () => {
  await (await import("../i18n/translator")).loadAllTexts();
});

afterEach(() => {
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
});
