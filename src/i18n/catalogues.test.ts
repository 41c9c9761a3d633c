import { expect, test } from "vitest";
import englishCatalogue from "./catalogues/en.json";

type Texts = { [key: string]: string | Texts };

function keyPaths(texts: Texts, path: string[] = []): { path: string[]; text: string }[] {
  return Object.entries(texts).flatMap(([key, value]) =>
    typeof value === "string" ? [{ path: [...path, key], text: value }] : keyPaths(value, [...path, key]),
  );
}

test("the English catalogue is complete", () => {
  const texts = keyPaths(englishCatalogue);
  const byDepth = [2, 3, 4, 5].map((depth) => texts.filter(({ path }) => path.length === depth).length);
  const placeholders = new Set(texts.flatMap(({ text }) => text.match(/(?<=\{\{)\w+(?=\}\})/g) ?? []));
  const fromSettings = ["supportEmail", "marketingEmail", "serviceDomain"];

  expect(Object.keys(englishCatalogue)).toHaveLength(56);
  expect(byDepth).toEqual([1202, 827, 155, 14]);
  expect(texts.filter(({ text }) => text.includes("\n"))).toHaveLength(6);
  expect([...placeholders].filter((name) => !fromSettings.includes(name))).toHaveLength(45);
  expect(texts.filter(({ text }) => !text.trim())).toEqual([]);
});
