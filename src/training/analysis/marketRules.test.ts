/*
 * Pins down the pure rules behind the market posts: which sign an instrument gets, which colours
 * go with a category or bias, and what HTML the small markdown renderer returns.
 */
import { expect, test } from "vitest";
import { instrumentIcon } from "./instrumentIcon";
import { biasColor, categoryColor } from "./marketColors";
import { renderMiniMarkdown } from "./renderMiniMarkdown";

// "USD" fits several keys and shows that table order decides. "constructor" shows that names
// inherited by every object are not taken for entries.
test.each([
  ["EUR/USD", undefined, "€/$"],
  ["eurusd", undefined, "€/$"],
  ["US Oil", undefined, "Oil"],
  ["BTC", undefined, "Btc"],
  ["USD", undefined, "€/$"],
  ["WTI Crude Oil", undefined, "Oil"],
  ["Gold", "COMMODITIES", "Au"],
  ["", "forex", "€/$"],
  ["", undefined, undefined],
  ["constructor", "constructor", undefined],
])("the sign of %o in the category %o is %o", (name, category, icon) => {
  expect(instrumentIcon(name, category)).toBe(icon);
});

test("a category's colour ignores case, a bias's does not", () => {
  expect(categoryColor("forex")).toBe("#3b82f6");
  expect(categoryColor()).toBe("#6b7280");
  expect(biasColor("BULLISH")).toBe("#22c55e");
  expect(biasColor("bullish")).toBe("#6b7280");
});

// Covers Windows line ends, a blank line holding only spaces, markers left as text when unpaired
// or split over lines, and escaping.
test.each([
  ["", ""],
  ["# Gold\r\none\r\ntwo\n  \nthree", "<h3>Gold</h3><p>one<br/>two</p><p>three</p>"],
  ["before\n### **Why** now", "<p>before</p><h4><strong>Why</strong> now</h4>"],
  ["#### four\n#glued", "<p>#### four<br/>#glued</p>"],
  ["**a** b **c** d**", "<p><strong>a</strong> b <strong>c</strong> d**</p>"],
  ["**over\nlines**", "<p>**over<br/>lines**</p>"],
  [
    `<script>alert("R&D's")</script>`,
    "<p>&lt;script&gt;alert(&quot;R&amp;D&#039;s&quot;)&lt;/script&gt;</p>",
  ],
])("%j is shown as %s", (text, html) => {
  expect(renderMiniMarkdown(text)).toBe(html);
});
