/**
 * Draws repeatable random values from a text seed. createRandom folds the seed's letters into a
 * 32-bit state, and each draw advances it. The methods share that state, so adding or removing one
 * draw changes the values that follow.
 */
export interface Random {
  /** From `low` up to, but not including, `high`. */
  number(low: number, high: number): number;
  /** Both ends included. */
  whole(low: number, high: number): number;
  chance(probability: number): boolean;
  pick<T>(items: readonly T[]): T;
  shuffle<T>(items: readonly T[]): T[];
  uuid(): string;
}

export function createRandom(seed: string): Random {
  let state = 2166136261;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);

  function next(): number {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    // The unsigned 32-bit result divided by 2 ** 32 is at least 0 and below 1, so chance(0) never
    // holds and chance(1) always does.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  // The + 1 makes high reachable: for 1 to 6, a draw of 0.99 gives 1 + floor(5.94) = 6.
  const whole = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));

  return {
    whole,
    number: (low, high) => low + next() * (high - low),
    chance: (probability) => next() < probability,
    pick: (items) => {
      if (items.length === 0) throw new Error("Nothing to pick from");
      return items[whole(0, items.length - 1)] as (typeof items)[number];
    },
    shuffle: (items) =>
      items
        .map((item) => ({ item, order: next() }))
        .sort((a, b) => a.order - b.order)
        .map(({ item }) => item),
    uuid: () => "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx".replace(/x/g, () => whole(0, 15).toString(16)),
  };
}
