import type { CredentialStore } from './host';

interface Entry {
  iv: Uint8Array<ArrayBuffer>;
  secret: ArrayBuffer;
}

// The encryption key is stored under this name, next to the encrypted entries. The name starts with a space, so that it
// can't clash with the name of an entry. Scripts can use the key, but they can't read its value.
const keyName = ' key';

/**
 * The credential store for apps that don't provide one. It encrypts its entries with a key that never leaves the
 * browser.
 */
export const browserCredentials: CredentialStore = {
  async read(name) {
    const entry = await use<Entry | undefined>('readonly', (store) => store.get(name));
    if (!entry) return undefined;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await key(), entry.secret);
    return new TextDecoder().decode(text);
  },
  async write(name, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const secret = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), text);
    await use('readwrite', (store) => store.put({ iv, secret } satisfies Entry, name));
  },
  delete: (name) => use('readwrite', (store) => store.delete(name)),
};

async function key() {
  const known = await use<CryptoKey | undefined>('readonly', (store) => store.get(keyName));
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // If the module is open in two web views, the other one might have stored a key in the meantime. Then `add` fails,
  // and the next line reads that key.
  await use('readwrite', (store) => store.add(made, keyName)).catch(() => {});
  return use<CryptoKey>('readonly', (store) => store.get(keyName));
}

async function use<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest): Promise<T> {
  const opening = indexedDB.open('credentials');
  opening.onupgradeneeded = () => opening.result.createObjectStore('entries');
  const database = await result<IDBDatabase>(opening);
  try {
    return await result<T>(work(database.transaction('entries', mode).objectStore('entries')));
  } finally {
    database.close();
  }
}

function result<T>(request: IDBRequest<T>) {
  return new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
