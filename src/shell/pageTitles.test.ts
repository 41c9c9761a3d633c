/*
 * Checks the header key and the tab title of the same path together, over exact entries, a
 * pattern, a member's page and the fallbacks.
 */
import { expect, test } from "vitest";
import { headerTitleKey, pageTitle } from "./pageTitles";

// The create-battle row pins that an exact entry wins over the pattern with an id.
test.each([
  ["/battles/42", "header.battlesPage", "Quellors | Dashboard"],
  ["/battles/create-battle", "header.createBattlePage", "Quellors | Dashboard"],
  ["/profile/user/7", undefined, "Quellors | Dashboard"],
  ["/support", "header.supportPage", "Quellors | Dashboard"],
  ["/community/create", "header.welcome", "Quellors | Dashboard"],
  ["/forgot-password/link", "header.welcome", "Quellors | Password Reset Link Sent"],
])("%s has the header title %s and the tab title %s", (path, header, tab) => {
  expect(headerTitleKey(path)).toBe(header);
  expect(pageTitle(path)).toBe(tab);
});
