const values = new Map<string, string>();

/** Takes over for the life of the page where a browser refuses its storage. */
export const memoryStorage = {
  get: (key: string) => values.get(key) ?? null,
  set: (key: string, value: string) => void values.set(key, value),
  remove: (key: string) => void values.delete(key),
  clear: () => values.clear(),
  keys: () => [...values.keys()],
};
