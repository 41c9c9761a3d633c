/*
 * Checks how text languages map to video languages, and what is made of Vimeo's answer about a
 * picture.
 */
import { expect, test, vi } from "vitest";
import { findVimeoThumbnail } from "./videoAddresses";
import { videoLanguage } from "./videoLanguage";

test.each([
  ["zh-Hans-SG", "zh-hans"],
  ["zh-CN", "zh-hans"],
  ["zh-TW", "zh"],
  ["pt-BR", "pt-br"],
  ["pt-PT", "pt"],
  ["EN-gb", "en"],
])("with texts in %s the videos come in %s", (language, expected) => {
  expect(videoLanguage(language)).toBe(expected);
});

// A size in the address is swapped and the query after it stays; an address without a size is
// kept. An error object or null gives no picture.
test.each([
  [{ thumbnail_url: "https://pictures.example/1_295x166?r=pad" }, "https://pictures.example/1_640x360?r=pad"],
  [{ thumbnail_url: "https://pictures.example/1.jpg" }, "https://pictures.example/1.jpg"],
  [{ error: "private" }, undefined],
  [null, undefined],
])("the host's answer %j gives the picture %s", async (answer, picture) => {
  // Stands in for the network.
  vi.spyOn(window, "fetch").mockResolvedValue(Response.json(answer));
  expect(await findVimeoThumbnail("7")).toBe(picture);
});
