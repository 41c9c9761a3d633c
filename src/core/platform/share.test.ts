/*
 * Checks what shareContent reports to its caller: true once a share sheet took the link, false
 * without a sheet or after a cancelled share. The settings and the Capacitor plugin are mocked, so
 * one test body covers phone and browser.
 */
import { Share } from "@capacitor/share";
import { beforeEach, expect, test, vi } from "vitest";
import { shareContent } from "./share";

const phone = vi.hoisted(() => ({ isNative: false }));
vi.mock("../../settings", async (original) => ({
  ...(await original<object>()),
  // A getter, so that each read sees the current value and a test can switch platform after the
  // import.
  get IS_NATIVE_PLATFORM() {
    return phone.isNative;
  },
}));
vi.mock("@capacitor/share", () => ({ Share: { share: vi.fn() } }));

const url = "https://quellors.example/battles/7";

beforeEach(() => {
  phone.isNative = false;
  vi.spyOn(console, "warn").mockImplementation(() => {});
});

test("a browser without a share sheet leaves it to the caller", async () => {
  expect(await shareContent({ url })).toBe(false);
});

test.each(["the browser's", "the phone's"])(
  "%s share sheet gets the link, and may be closed",
  async (whose) => {
    phone.isNative = whose === "the phone's";
    const sheet = phone.isNative ? vi.mocked(Share.share) : vi.fn();
    vi.stubGlobal("navigator", { share: phone.isNative ? undefined : sheet });
    // The first call succeeds and the second is cancelled, matching the two shareContent calls
    // below.
    sheet.mockResolvedValueOnce({}).mockRejectedValueOnce(new Error("Share canceled"));

    expect(await shareContent({ url, text: "Join me" })).toBe(true);
    expect(sheet).toHaveBeenCalledWith(expect.objectContaining({ title: "Quellors", text: "Join me", url }));
    expect(await shareContent({ url })).toBe(false);
  },
);
