/*
 * Checks which addresses parseYoutubeVideoId finds an id in.
 */
import { expect, test } from "vitest";
import { parseYoutubeVideoId } from "./videoAddress";

// The id ends at the first &, ? or #. In the row with abcdefghij it has 10 characters instead of
// 11, so the answer is null.
test.each([
  ["https://youtu.be/abcdefghijk", "abcdefghijk"],
  ["https://www.video.example/embed/abcdefghijk?autoplay=1", "abcdefghijk"],
  ["https://www.video.example/watch?v=abcdefghijk&t=3", "abcdefghijk"],
  ["https://www.video.example/watch?list=x&v=abcdefghijk#top", "abcdefghijk"],
  ["https://www.video.example/shorts/abcdefghijk", "abcdefghijk"],
  ["https://www.video.example/watch?v=abcdefghij", null],
  ["https://www.video.example/", null],
])("%s holds the video %s", (address, id) => {
  expect(parseYoutubeVideoId(address)).toBe(id);
});
