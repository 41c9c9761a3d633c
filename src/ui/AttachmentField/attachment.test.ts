/*
 * Pins down which files are accepted and how their sizes read.
 */
import { expect, test } from "vitest";
import { fileSizeText, isAccepted } from "./attachment";

/**
 * Written out again, as the module does not export its own limit.
 */
const LIMIT = 10 * 1024 * 1024;

// Exactly 10 MB still passes, one byte more does not; an empty type is refused.
test.each([
  ["image/png", LIMIT, true],
  ["image/png", LIMIT + 1, false],
  ["application/pdf", 1, true],
  ["image/svg+xml", 1, false],
  ["", 1, false],
])("a file of type %j with %d bytes", (type, size, isTaken) => {
  expect(isAccepted({ type, size } as File)).toBe(isTaken);
});

test.each([
  [0, "0 Bytes"],
  [1023, "1023 Bytes"],
  [1536, "1.5 KB"],
  [LIMIT, "10 MB"],
])("%d bytes read %s", (bytes, text) => {
  expect(fileSizeText(bytes)).toBe(text);
});
