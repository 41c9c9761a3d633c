import { tabStorage } from "./storage/browserStorage";
import { holdsTypedText } from "./typedText";

const RELOADED_AT = "reloadedForChunk";
const RELOAD_PAUSE_MS = 60_000;

/** A chunk that can't be had: a reload has just not brought it, or would take a typed text away. */
export class MissingChunkError extends Error {}

let isReloading = false;
let isOutdated = false;

/**
 * For code that loads on demand, apart from components (lazyPart.ts). People keep the client open
 * for hours. Without a connection the code comes with the next one. After a release the chunks of the
 * old one are gone, and only a reload brings them. A new page takes the place of what was typed.
 */
export async function orReload<Chunk>(load: () => Promise<Chunk>, isNewPage = false): Promise<Chunk> {
  try {
    return await load();
  } catch {
    if (!navigator.onLine) {
      await new Promise((resolve) => window.addEventListener("online", resolve, { once: true }));
      return orReload(load, isNewPage);
    }
  }
  try {
    // The line may have failed for a moment only.
    return await load();
  } catch (error) {
    if (!isReloading) reloadOnce(error, isNewPage);
    return new Promise(() => {});
  }
}

function reloadOnce(error: unknown, isNewPage: boolean): void {
  const last = Number(tabStorage.get(RELOADED_AT));
  if (Date.now() - last < RELOAD_PAUSE_MS || (!isNewPage && holdsTypedText())) {
    isOutdated = true;
    throw new MissingChunkError("Part of the client did not load", { cause: error });
  }
  isReloading = true;
  tabStorage.set(RELOADED_AT, String(Date.now()));
  window.location.reload();
}

/** Where a part is missing, the way to another page is the moment to fetch the new client. */
export async function renewOnTheWay(address: string): Promise<void> {
  if (!isOutdated || new URL(address).pathname === window.location.pathname) return;
  window.location.assign(address);
  await new Promise(() => {});
}
