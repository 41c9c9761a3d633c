/*
 * Pins the edges of the rules for attached pictures: the size at which they are sent, the types
 * allowed and the largest file.
 */
import { expect, test } from "vitest";
import { fittedSize, isAllowedImageType, isOverSizeLimit, MAX_IMAGE_BYTES } from "./imageRules";

// For 8192 × 4097 the width sets the factor to 0.5, and the height of 2048.5 is rounded up to
// 2049.
test.each([
  [4096, 4096, 4096, 4096],
  [4097, 100, 4096, 100],
  [8192, 4097, 4096, 2049],
  [100, 8192, 50, 4096],
  [640, 480, 640, 480],
])("a picture of %i × %i is sent as %i × %i", (width, height, sentWidth, sentHeight) => {
  expect(fittedSize({ width, height })).toEqual({ width: sentWidth, height: sentHeight });
});

test.each([
  ["image/webp", true],
  ["image/svg+xml", true],
  ["image/gif", false],
  ["", false],
])("a file of type %j can be attached: %s", (type, isAllowed) => {
  expect(isAllowedImageType(new File([], "chart", { type }))).toBe(isAllowed);
});

test("a file of exactly 8 MB is not too large", () => {
  expect(isOverSizeLimit({ size: MAX_IMAGE_BYTES } as File)).toBe(false);
  expect(isOverSizeLimit({ size: MAX_IMAGE_BYTES + 1 } as File)).toBe(true);
});
