import { type ComponentType, lazy } from "react";
import { translator } from "../i18n/translator";
import { orReload } from "./orReload";
import { showToast } from "./stores/toastStore";

/**
 * A part of a page in a chunk of its own: `lazyPart(() => import("./Part"))`, where the file exports the
 * part and nothing else. One that can't be had is missing alone: the page around it stays, with what
 * was typed there.
 */
// biome-ignore lint/suspicious/noExplicitAny: as React's own `lazy` has it, so that props keep their types
export function lazyPart<Part extends ComponentType<any>>(load: () => Promise<Record<string, Part>>) {
  return lazy(async () => {
    const [part] = Object.values(await loadAtLast(load));
    return { default: part as Part };
  });
}

async function loadAtLast<Chunk>(load: () => Promise<Chunk>): Promise<Chunk> {
  try {
    return await orReload(load);
  } catch {
    const { t } = translator;
    showToast({ kind: "failed", header: t("common.error"), message: t("auth.somethingWentWrong") });
    return loadByPress(load);
  }
}

/** The next press may be for the part again, or for anything else: so nothing reloads and nothing is said. */
async function loadByPress<Chunk>(load: () => Promise<Chunk>): Promise<Chunk> {
  await nextPress();
  return load().catch(() => loadByPress(load));
}

function nextPress(): Promise<void> {
  return new Promise((resolve) => {
    const listening = new AbortController();
    const listen = (event: Event) => {
      if (event instanceof KeyboardEvent && event.key !== "Enter" && event.key !== " ") return;
      listening.abort();
      resolve();
    };
    // A control that is pressed by keyboard may keep the click to itself.
    for (const type of ["click", "keydown"]) {
      window.addEventListener(type, listen, { capture: true, signal: listening.signal });
    }
  });
}
