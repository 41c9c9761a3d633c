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
    const [part] = Object.values(await orReload(load).catch(tellMissing));
    return { default: part as Part };
  });
}

function tellMissing(): Promise<never> {
  const { t } = translator;
  showToast({ kind: "failed", header: t("common.error"), message: t("auth.somethingWentWrong") });
  return new Promise(() => {});
}
