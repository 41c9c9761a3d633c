import { expect, test } from "vitest";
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
