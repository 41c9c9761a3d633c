import { tabStorage } from "./storage/browserStorage";

const RELOADED_AT = "reloadedForChunk";
const RELOAD_PAUSE_MS = 60_000;

/** A chunk that even a fresh load of the client did not bring. */
export class MissingChunkError extends Error {}

let isReloading = false;

/**
 * For code that loads on demand: `lazy(() => orReload(import("./Part")))`. People keep the
 * client open for hours. After a release the chunks of the old one are gone, and only a
 * reload brings them; without a connection it waits for one.
 */
export async function orReload<Chunk>(chunk: Promise<Chunk>): Promise<Chunk> {
  try {
    return await chunk;
  } catch (error) {
    if (!isReloading) await reloadOnce(error);
    return new Promise(() => {});
  }
}

async function reloadOnce(error: unknown): Promise<void> {
  const last = Number(tabStorage.get(RELOADED_AT));
  if (navigator.onLine && Date.now() - last < RELOAD_PAUSE_MS) {
    throw new MissingChunkError("Part of the client did not load", { cause: error });
  }
  isReloading = true;
  if (!navigator.onLine) {
    await new Promise((resolve) => window.addEventListener("online", resolve, { once: true }));
  }
  tabStorage.set(RELOADED_AT, String(Date.now()));
  window.location.reload();
}
