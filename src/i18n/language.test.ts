/*
 * Tests how codes are normalised, how the client picks its language at start and how later changes
 * take effect. `start` plays a page load: it sets up the cookie, the local storage and the
 * browser's languages, imports the modules afresh and runs `initLanguage`. Secure storage and the
 * catalogue loader are mocked; the translator, the language store and the cookie code are real,
 * and the assertions read the state they leave.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { normalizeLanguage } from "./languages";

/**
 * Vitest lifts `vi.mock` above the imports, so what its factories use has to come from
 * `vi.hoisted`.
 */
const device = vi.hoisted(() => new Map<string, string>());
vi.mock("../core/platform/secureStorage", () => ({
  SecureStorage: {
    get: async ({ key }: { key: string }) => ({ value: device.get(key) ?? null }),
    set: async ({ key, value }: { key: string; value: string }) => void device.set(key, value),
  },
}));
const loadCatalogue = vi.hoisted(() => vi.fn());
vi.mock("./catalogueLoader", () => ({ loadCatalogue }));

// A whole code counts before its first two letters: "pt_BR" becomes "pt-br" and matches, "zh-TW"
// is cut to "zh", and "nb" is not supported, so it ends as "en".
test.each([
  ["pt-BR", "pt-br"],
  ["pt_BR", "pt-br"],
  ["zh-Hans", "zh-hans"],
  ["zh-TW", "zh"],
  ["EN-us", "en"],
  ["de-AT", "de"],
  ["nb-NO", "en"],
  ["", "en"],
])("%s means %s", (text, language) => {
  expect(normalizeLanguage(text)).toBe(language);
});

/** Starts as a page load does, with modules of its own. */
async function start({
  cookie,
  stored,
  browser = ["en-US"],
}: Record<"cookie" | "stored", string | undefined> & { browser?: string[] }) {
  // The translator and the counter of choices are module state; without the reset the imports
  // below would return those of the test before.
  vi.resetModules();
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie is what is tested.
  document.cookie = `quellors-lang=${cookie ?? ""}; path=/${cookie ? "" : "; max-age=0"}`;
  if (stored) localStorage.setItem("language-storage", stored);
  vi.spyOn(navigator, "languages", "get").mockReturnValue(browser);
  const { initLanguage, changeLanguage } = await import("./language");
  const { translator } = await import("./translator");
  const { useLanguageStore } = await import("../core/stores/languageStore");
  await initLanguage();
  return { changeLanguage, translator, chosen: () => useLanguageStore.getState().language };
}

beforeEach(() => {
  device.clear();
  loadCatalogue.mockReset();
  loadCatalogue.mockImplementation(async (code: string) => ({
    default: { auth: { logIn: `Log in (${code})` } },
  }));
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
});

// A store without a language yields its raw JSON, which normalises to "en" and so keeps the
// browser from being asked. In the last case "en-US" and the unknown "xx" both become "en" and are
// passed over, which leaves "de".
test.each([
  ["the cookie before the store", { cookie: "fr", stored: '{"state":{"language":"de"},"version":0}' }, "fr"],
  ["the store", { stored: '{"state":{"language":"de"},"version":0}' }, "de"],
  ["a store that holds the bare code", { stored: "de" }, "de"],
  ["a store without a language", { stored: '{"state":{}}', browser: ["fr"] }, "en"],
  ["the browser's first language other than English", { browser: ["en-US", "xx", "de-DE"] }, "de"],
])("the client starts in the language of %s", async (_, sources, language) => {
  const { translator, chosen } = await start({ cookie: undefined, stored: undefined, ...sources });
  expect(translator.language).toBe(language);
  expect(chosen()).toBe(language);
});

test("texts that do not load leave English on screen and the choice stored", async () => {
  // The rejection ends `showIn` before it touches the translator or the body's class, and the
  // cookie is still the one `start` wrote.
  loadCatalogue.mockRejectedValue(new Error("no chunk"));
  const { translator } = await start({ cookie: "ar", stored: undefined });
  expect(translator.t("auth.logIn")).toBe("Log In");
  expect(document.body.className).toBe("");
  expect(document.cookie).toContain("quellors-lang=ar");
});

test("the latest choice wins, however late the texts of an earlier one arrive", async () => {
  const { changeLanguage, translator, chosen } = await start({ cookie: "en", stored: undefined });
  let arrive = () => {};
  // Only the next call hangs, so "de" waits for `arrive` while "ar" gets its texts at once and
  // takes the later choice number.
  loadCatalogue.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        arrive = () => resolve({ default: {} });
      }),
  );
  const late = changeLanguage("de");
  await changeLanguage("ar");
  arrive();
  await late;
  expect(translator.language).toBe("ar");
  expect(chosen()).toBe("ar");
  expect(document.body.className).toBe("rtl");
  expect(device.get("lang")).toBe("ar");
  await changeLanguage("en");
  expect(document.body.className).toBe("");
});
