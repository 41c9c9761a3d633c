import { expect, test, vi } from "vitest";
import { listOf, maybeText, optional, recordOf, required, text, webAddress } from "./answer";
import { pageOf } from "./page";

interface Trader {
  id: string;
  name: string;
  profit: number;
  motto?: string | null;
  medals?: string[] | null;
}

const trader = recordOf<Trader>({
  id: required,
  name: "",
  profit: 0,
  motto: maybeText,
  medals: optional(listOf(text)),
});
/**
 * Already in its final form, so a check must return it unchanged; most rows spread it and spoil a
 * field or two.
 */
const ann = { id: "a", name: "Ann", profit: 5, motto: "Win", medals: ["gold"] };
const bare = { id: "a", name: "", profit: 0 };

test.each<[string, unknown, object]>([
  ["a whole record", ann, ann],
  ["fields that no one knows yet", { ...ann, rank: 3 }, { ...ann, rank: 3 }],
  ["missing fields", { id: "a" }, bare],
  [
    "fields of null",
    { id: "a", name: null, profit: null, motto: null, medals: null },
    { ...bare, motto: null, medals: null },
  ],
  [
    "objects for texts",
    { id: "a", name: { en: "Ann" }, profit: {}, motto: { en: "Win" } },
    { ...bare, motto: null },
  ],
  [
    "figures as texts",
    { ...ann, id: 1, name: 7, profit: "5.5" },
    { ...ann, id: "1", name: "7", profit: 5.5 },
  ],
  ["texts as figures", { ...ann, motto: 7, medals: [7] }, { ...ann, motto: "7", medals: ["7"] }],
  ["a list with gaps", { ...ann, medals: ["gold", null, {}] }, ann],
])("%s", (_, answer, expected) => {
  // Entries left out of a list are logged, which would clutter the test output.
  vi.spyOn(console, "warn").mockImplementation(() => {});
  expect(trader(answer)).toEqual(expected);
});

test("a list or page is empty when there is none, lacks what cannot be read, and fails for anything else", () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const traders = listOf(trader);
  // The last list keeps only ann: null is no record, and { name: "Nobody" } lacks the needed id.
  expect([null, undefined, "", [null, ann, { name: "Nobody" }]].map(traders)).toEqual([[], [], [], [ann]]);
  expect(pageOf(trader)({ content: null })).toEqual({ content: [], totalPages: 0, totalElements: 0 });
  for (const answer of ["<html>", {}, 7]) expect(() => traders(answer)).toThrow("Unreadable answer");
  // A page is stricter than a list: null and "" are errors here, not an empty result.
  for (const answer of [null, "", "<html>", []]) expect(() => pageOf(trader)(answer)).toThrow("Unreadable");
});

test("an address leads to the web or nowhere", () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const addresses = [
    "https://a.example/b",
    "javascript:alert(1)",
    " javascript:x",
    "data:text/html,x",
    "/b",
    "",
  ];
  expect(listOf(webAddress)(addresses)).toEqual(["https://a.example/b"]);
});
