/*
 * Covers the language codes sent to the translation service and the hook's life around one
 * message: fetching, hiding, failing and refusing blanks. The service is replaced by spies, while
 * the query client is the app's own, so its cache takes part in what is tested.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { battleService } from "../core/api/battles/battleService";
import { Queries } from "../core/Queries";
import { queryClient } from "../core/queryClient";
import { translationTargetCode, useTranslateMessage } from "./contentTranslation";
import type { Language } from "./languages";

// The tests share the message id "m1" and cached translations never expire, so without this a
// later test would find an earlier one's result.
beforeEach(() => queryClient.clear());

function renderTranslation(text = "Hallo") {
  return renderHook(({ language }: { language: Language }) => useTranslateMessage("m1", text, language), {
    initialProps: { language: "en" },
    wrapper: Queries,
  });
}

test.each<[Language, string]>([
  ["en", "EN-US"],
  ["pt", "PT-PT"],
  ["pt-br", "PT-BR"],
  ["zh", "ZH"],
  ["zh-hans", "ZH"],
  ["no", "NB"],
  ["de", "DE"],
])("%s is asked for as %s", (language, code) => {
  expect(translationTargetCode(language)).toBe(code);
});

test("a translation is fetched once, toggled, and hidden by a change of language", async () => {
  // Answers with HTML entities, so the expected `Hallo & <b> EN-US` also shows that they are
  // decoded and that the tag stays text.
  const translate = vi
    .spyOn(battleService, "translateMessage")
    .mockImplementation(async (text, target) => ({ translatedText: `${text} &amp; &lt;b&gt; ${target}` }));
  const { result, rerender } = renderTranslation();

  act(() => result.current.translate());
  await waitFor(() => expect(result.current.translatedText).toBe("Hallo & <b> EN-US"));
  // With a translation at hand `translate` only toggles: this call hides it and the next shows it
  // again.
  act(() => result.current.translate());
  expect(result.current.translatedText).toBeUndefined();
  act(() => result.current.translate());
  expect(result.current.showTranslation).toBe(true);

  rerender({ language: "no" });
  expect(result.current.showTranslation).toBe(false);
  // Returning to English finds the translation in the cache, yet it stays hidden, because the
  // change of language cleared the reader's wish to see it.
  rerender({ language: "en" });
  expect(result.current.showTranslation).toBe(false);
  act(() => result.current.translate());
  expect(result.current.translatedText).toBe("Hallo & <b> EN-US");
  // The whole sequence costs one request: "no" was never asked for, and the last `translate` used
  // the cached English text.
  expect(translate).toHaveBeenCalledTimes(1);
});

test("a failure is shown until it is dismissed, and can be tried again", async () => {
  const translate = vi.spyOn(battleService, "translateMessage").mockRejectedValueOnce(new Error("busy"));
  const { result } = renderTranslation();

  act(() => result.current.translate());
  await waitFor(() => expect(result.current.hasError).toBe(true));
  // The query itself stays failed. The error disappears because it shows only while a translation
  // is wanted.
  act(() => result.current.toggleTranslation());
  expect(result.current.hasError).toBe(false);

  translate.mockResolvedValueOnce({ translatedText: "Hello" });
  // There is still no translation, so this fetches again instead of toggling.
  act(() => result.current.translate());
  await waitFor(() => expect(result.current.translatedText).toBe("Hello"));
});

test("a message of blanks cannot be translated", () => {
  const translate = vi.spyOn(battleService, "translateMessage");
  const { result } = renderTranslation("  ");
  act(() => result.current.translate());
  expect(result.current.canTranslate).toBe(false);
  expect(translate).not.toHaveBeenCalled();
});
