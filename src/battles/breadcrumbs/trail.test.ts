/*
 * Checks whole trails, each flattened into one line: the label, its path in brackets if it has
 * one, and " > " between crumbs.
 */
import { expect, test } from "vitest";
import { translator } from "../../i18n/translator";
import { trailOf } from "./trail";

/**
 * Battle 42 has a name to show; QX7 has none and appears as its bare segment.
 */
const names = { 42: "Gold Rush" };

test.each([
  ["/battles/42", "ACTIVE", "Battles (/battles) > Active Battles (/battles) > Gold Rush"],
  ["/battles/QX7", "UPCOMING", "Battles (/battles) > Upcoming Battles (/battles) > QX7"],
  ["/battles/42", "PAST", "Battles (/battles) > Battle History (/battles/history) > Gold Rush"],
  ["/battles/42", undefined, "Gold Rush"],
  ["/battles/create-battle", "ACTIVE", "Create battle"],
  ["/battles", undefined, ""],
  ["/profile/user/42/", undefined, "Profile (/profile) > user (/profile/user) > Gold Rush"],
] as const)("the trail of %s, %s", (path, status, trail) => {
  // Uses the real translator, so the rows also depend on the English texts.
  const crumbs = trailOf(path, translator.t, names, status);
  expect(crumbs.map((crumb) => crumb.label + (crumb.path ? ` (${crumb.path})` : "")).join(" > ")).toBe(trail);
});
