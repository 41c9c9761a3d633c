/*
 * Checks which paths lead to a guide, and that a blank video id switches off its own page only.
 */
import { expect, test, vi } from "vitest";
import { findPageGuide } from "./pageGuides";

test.each([
  ["/battles", "header.battlesPageGuide"],
  ["/battles/42", undefined],
  ["/battles/create-battle", "header.createBattlePageGuide"],
  ["/arena/ABC123", "header.arenaPageGuide"],
  ["/arena/ABC123/more", undefined],
])("%s has the guide %s", (path, titleKey) => {
  expect(findPageGuide(path)?.titleKey).toBe(titleKey);
});

test("a page without a video has no guide, and the others keep theirs", async () => {
  // Ids belong to pages by position, so the blank second entry hits the account settings. The list
  // is built on import, hence the module reset.
  vi.stubEnv("QUELLORS_PAGE_GUIDE_VIDEO_IDS", "welcome, ,profile");
  vi.resetModules();
  const guides = await import("./pageGuides");
  vi.unstubAllEnvs();
  expect(guides.findPageGuide("/account-settings")).toBeUndefined();
  expect(guides.findPageGuide("/profile")?.videoId).toBe("profile");
});
