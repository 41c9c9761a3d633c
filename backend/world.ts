import { setClock } from "./clock";
import { createRandom, type Random } from "./random";

const DEFAULT_SEED = 1;

let seed = DEFAULT_SEED;
let generation = 0;
let lively = true;

/**
 * A part of the world, built at its first use and again after every reset. Each part draws from
 * its own random numbers, so the same seed gives the same records whatever is asked for first.
 */
export function seeded<T>(name: string, build: (random: Random) => T): () => T {
  let built: { generation: number; value: T } | undefined;
  return () => {
    if (built?.generation !== generation)
      built = { generation, value: build(createRandom(`${name}:${seed}`)) };
    return built.value;
  };
}

/** Whether people come and go by themselves. A world that was reset keeps still, so that it can be steered. */
export function isLively(): boolean {
  return lively;
}

export function resetWorld(newSeed = DEFAULT_SEED, time = Date.now(), isLivelyWorld = false): void {
  seed = newSeed;
  generation++;
  lively = isLivelyWorld;
  setClock(time);
}
