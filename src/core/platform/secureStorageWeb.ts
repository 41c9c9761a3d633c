/** The device's secure key-value storage: the phone's own, or an encrypted one in the browser. */
export interface SecureStoragePlugin {
  get(options: { key: string }): Promise<{ value: string | null }>;
  set(options: { key: string; value: string }): Promise<void>;
  remove(options: { key: string }): Promise<void>;
  clear(): Promise<void>;
  keys(): Promise<{ keys: string[] }>;
}

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

interface Vault {
  database: IDBDatabase;
  secret: CryptoKey;
}

const VALUES = "values";
const KEYS = "keys";
const KEY_NAME = "device";

/**
 * Secure storage in the browser: values lie encrypted in IndexedDB, under a key that
 * the browser keeps and never hands out.
 */
class SecureStorageWeb implements SecureStoragePlugin {
  private opened: Promise<Vault> | undefined;

  async get({ key }: { key: string }) {
    return this.use(async ({ database, secret }) => {
      const sealed = await ask<Sealed | undefined>(database, VALUES, (values) => values.get(key));
      if (!sealed) return { value: null };
      const data = await crypto.subtle.decrypt({ name: "AES-GCM", iv: sealed.iv }, secret, sealed.data);
      return { value: new TextDecoder().decode(data) };
    });
  }

  async set({ key, value }: { key: string; value: string }) {
    await this.use(async ({ database, secret }) => {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const text = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: "AES-GCM", iv }, secret, text);
      await change(database, VALUES, (values) => values.put({ iv, data } satisfies Sealed, key));
    });
  }

  async remove({ key }: { key: string }) {
    await this.use(({ database }) => change(database, VALUES, (values) => values.delete(key)));
  }

  async clear() {
    await this.use(({ database }) => change(database, VALUES, (values) => values.clear()));
  }

  async keys() {
    const keys = await this.use(({ database }) => ask(database, VALUES, (values) => values.getAllKeys()));
    return { keys: keys.map(String) };
  }

  /**
   * The browser may close the database at any time, such as when the user clears the site's
   * data, and tells so late or never. What fails is tried once more on a fresh one.
   */
  private async use<Result>(operation: (vault: Vault) => Promise<Result>): Promise<Result> {
    this.opened ??= openVault();
    const vault = this.opened;
    try {
      return await operation(await vault);
    } catch {
      if (this.opened === vault) this.opened = openVault();
      return operation(await this.opened);
    }
  }
}

/** One for the page: the plugin asks for it with each call until it has come. */
export const secureStorageWeb = new SecureStorageWeb();

/*
 * Each transaction is committed at once, so that its end needs no page: Safari keeps a page that was left, and
 * every later one would wait for a transaction that stands open there.
 */
function ask<Result>(
  database: IDBDatabase,
  name: string,
  make: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const transaction = database.transaction(name);
  const answer = settled(make(transaction.objectStore(name)));
  transaction.commit();
  return answer;
}

function change(database: IDBDatabase, name: string, make: (store: IDBObjectStore) => void): Promise<void> {
  const transaction = database.transaction(name, "readwrite");
  make(transaction.objectStore(name));
  transaction.commit();
  return completed(transaction);
}

async function openVault(): Promise<Vault> {
  const database = await openDatabase();
  return { database, secret: await deviceKey(database) };
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open("quellors-secure-storage", 1);
  request.onupgradeneeded = () => {
    const database = request.result;
    database.createObjectStore(VALUES);
    database.createObjectStore(KEYS);
    // Left before it is told that the database is made, a kept page would hold up the next one as well.
    addEventListener("pagehide", () => database.close(), { once: true });
  };
  return settled(request);
}

async function deviceKey(database: IDBDatabase): Promise<CryptoKey> {
  const stored = () => ask<CryptoKey | undefined>(database, KEYS, (keys) => keys.get(KEY_NAME));
  const known = await stored();
  if (known) return known;
  const fresh = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  try {
    await change(database, KEYS, (keys) => keys.add(fresh, KEY_NAME));
    return fresh;
  } catch (error) {
    // Two tabs may start at once: the first key written is the one that both use.
    const first = await stored();
    if (first) return first;
    throw error;
  }
}

function settled<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** A full disk grants the change itself, and refuses it only when the transaction ends. */
function completed(transaction: IDBTransaction): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}
