/*
 * Checks which address each network receives and when its web page opens. Fake timers step through
 * the wait for the app, and a stubbed window.open records the page.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type ShareNetwork, shareToNetwork } from "./shareToNetwork";

const LINK = "https://quellors.example/battle?a=1&b=2";
const link = encodeURIComponent(LINK);
const open = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("open", open);
});
afterEach(() => {
  // Runs the frame's removal timer to its end, so no iframe or blur listener is left for the next
  // test.
  vi.runAllTimers();
  vi.useRealTimers();
  open.mockReset();
});

const frameAddress = () => document.querySelector("iframe")?.getAttribute("src");

// Each row holds the network, its app address if it has one, and a part of its page address. The
// link contains "&", which must arrive as "%26" to stay inside its parameter.
test.each<[ShareNetwork, string | undefined, string]>([
  ["TWITTER", undefined, `?url=${link}&text=Join%20me`],
  ["FACEBOOK", undefined, `?u=${link}`],
  ["LINKEDIN", `linkedin://shareArticle?mini=true&url=${link}`, `?url=${link}`],
  ["WHATSAPP", `whatsapp://send?text=Join%20me%20${link}`, `?text=Join%20me%20${link}`],
  ["TELEGRAM", `tg://share?url=${link}&text=Join%20me`, `?url=${link}&text=Join%20me`],
  ["VIBER", `viber://forward?text=Join%20me%20${link}`, `?url=Join%20me%20${link}`],
])("%s gets the link", (network, app, page) => {
  shareToNetwork(network, LINK, "Join me");
  expect(frameAddress()).toBe(app);
  expect(open).toHaveBeenCalledTimes(app ? 0 : 1);
  vi.advanceTimersByTime(300);
  expect(open).toHaveBeenCalledExactlyOnceWith(
    expect.stringContaining(page),
    "_blank",
    "noopener,noreferrer",
  );
});

test("no web page opens once the network's app has come up", () => {
  shareToNetwork("WHATSAPP", LINK, "");
  // With an empty text the message is the link alone, without a leading "%20".
  expect(frameAddress()).toBe(`whatsapp://send?text=${link}`);
  window.dispatchEvent(new Event("blur"));
  vi.runAllTimers();
  expect(open).not.toHaveBeenCalled();
  expect(frameAddress()).toBeUndefined();
});
