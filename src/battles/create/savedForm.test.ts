/*
 * Checks that a saved battle can be taken from localStorage once, with its picture rebuilt, and
 * that a record which fails at any step is removed and gives undefined.
 */
import { expect, test } from "vitest";
import { CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { takeSavedForm } from "./savedForm";

const formValues = { ...CREATE_BATTLE_DEFAULTS, battle_name: "Night Watch", entry_fee: 50, battle_cover: {} };
/**
 * btoa encodes seven ASCII characters here, which is where the expected file size of 7 comes from.
 */
const picture = {
  coverBase64: `data:image/png;base64,${btoa("picture")}`,
  coverName: "a.png",
  coverType: "image/png",
};

function take(saved: string) {
  localStorage.setItem("battleFormState", saved);
  return takeSavedForm();
}

test("a saved battle is there once, with its picture", () => {
  // The entry fee goes in as the number 50 and comes out as "50", since the schema turns typed
  // numbers into text.
  expect(take(JSON.stringify({ formValues, ...picture }))).toMatchObject({
    battle_name: "Night Watch",
    entry_fee: "50",
    battle_cover: { name: "a.png", size: 7 },
  });
  expect(takeSavedForm()).toBeUndefined();
});

test.each([
  "no json",
  "null",
  "{}",
  JSON.stringify({ formValues: { ...formValues, market_type: "CRYPTO" } }),
  JSON.stringify({ formValues, ...picture, coverBase64: "data:image/png;base64,%%%" }),
  JSON.stringify({ formValues, ...picture, coverBase64: "picture" }),
  JSON.stringify({ formValues, ...picture, coverType: "text/html" }),
])("%s is removed and ignored", (saved) => {
  expect(take(saved)).toBeUndefined();
  expect(localStorage.getItem("battleFormState")).toBeNull();
});
