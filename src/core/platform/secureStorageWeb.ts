import type { SecureStoragePlugin } from "./secureStorage";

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
export class SecureStorageWeb implements SecureStoragePlugin {
  private opened: Promise<Vault> | undefined;

  /** The browser may close the database at any time, such as when the user clears the site's data. */
  private open(): Promise<Vault> {
    const openAgain = () => {
      this.opened = undefined;
    };
    this.opened ??= openVault(openAgain).catch(() => openVault(openAgain));
    return this.opened;
  }

  async get({ key }: { key: string }) {
    const sealed = await this.run<Sealed | undefined>("readonly", (values) => values.get(key));
    if (!sealed) return { value: null };
    const { secret } = await this.open();
    const data = await crypto.subtle.decrypt({ name: "AES-GCM", iv: sealed.iv }, secret, sealed.data);
    return { value: new TextDecoder().decode(data) };
  }

  async set({ key, value }: { key: string; value: string }) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const { secret } = await this.open();
    const data = await crypto.subtle.encrypt(
      { name: "AES-GCM", iv },
      secret,
      new TextEncoder().encode(value),
    );
    await this.run("readwrite", (values) => values.put({ iv, data } satisfies Sealed, key));
  }

  async remove({ key }: { key: string }) {
    await this.run("readwrite", (values) => values.delete(key));
  }

  async clear() {
    await this.run("readwrite", (values) => values.clear());
  }

  async keys() {
    const keys = await this.run("readonly", (values) => values.getAllKeys());
    return { keys: keys.map(String) };
  }

  private async run<Result>(
    mode: IDBTransactionMode,
    operation: (store: IDBObjectStore) => IDBRequest<Result>,
  ) {
    const { database } = await this.open();
    return settled(operation(database.transaction(VALUES, mode).objectStore(VALUES)));
  }
}

async function openVault(onClose: () => void): Promise<Vault> {
  const database = await openDatabase();
  database.onclose = onClose;
  return { database, secret: await deviceKey(database) };
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open("quellors-secure-storage", 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(VALUES);
    request.result.createObjectStore(KEYS);
  };
  return settled(request);
}

async function deviceKey(database: IDBDatabase): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  const store = database.transaction(KEYS, "readwrite").objectStore(KEYS);
  // Two tabs may start at once: the first key written is the one that both use.
  const stored = await settled<CryptoKey | undefined>(store.get(KEY_NAME));
  if (stored) return stored;
  await settled(store.add(fresh, KEY_NAME));
  return fresh;
}

function settled<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
