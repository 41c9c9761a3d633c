import { setClock } from "./clock";
import { createRandom, type Random } from "./random";

const DEFAULT_SEED = 1;

let seed = DEFAULT_SEED;
let generation = 0;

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

export function resetWorld(newSeed = DEFAULT_SEED, time = Date.now()): void {
  seed = newSeed;
  generation++;
  setClock(time);
}
