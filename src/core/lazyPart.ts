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

const waiting = new Set<() => void>();

async function loadAtLast<Chunk>(load: () => Promise<Chunk>): Promise<Chunk> {
  try {
    return await orReload(load);
  } catch {
    const { t } = translator;
    showToast({ kind: "failed", header: t("common.error"), message: t("auth.somethingWentWrong") });
    await new Promise<void>((resolve) => waiting.add(resolve));
    return loadAtLast(load);
  }
}

/** Somebody presses for a part again: what was missing may be there by now. */
export function fetchMissingParts(): void {
  for (const tryAgain of waiting) tryAgain();
  waiting.clear();
}
