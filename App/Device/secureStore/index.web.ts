// Works like a phone's secure store: the entries are encrypted on the disk, and no script can export the key.

const KEY = 'key';

interface Entry {
  iv: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const connect = (): Promise<IDBDatabase> =>
  new Promise((resolve, reject) => {
    const request = indexedDB.open('secure-store', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('entries');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function run<T>(mode: IDBTransactionMode, ask: (entries: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const openDatabase = await connect();
  return new Promise<T>((resolve, reject) => {
    const transaction = openDatabase.transaction('entries', mode);
    const request = ask(transaction.objectStore('entries'));
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  }).finally(() => openDatabase.close());
}

const storedKey = () => run<CryptoKey | undefined>('readonly', (entries) => entries.get(KEY));

async function cipherKey(): Promise<CryptoKey> {
  const stored = await storedKey();
  if (stored) return stored;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  // Storing the new key fails if another call or browser tab has just stored one. The next line then reads that one.
  await run('readwrite', (entries) => entries.add(created, KEY)).catch(() => {});
  return (await storedKey()) ?? created;
}

const entryOf = (key: string) => `entry.${key}`;

export async function readEntry(key: string): Promise<string | null> {
  const entry = await run<Entry | undefined>('readonly', (entries) => entries.get(entryOf(key)));
  if (!entry) return null;
  return new TextDecoder().decode(
    await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await cipherKey(), entry.text),
  );
}

export async function writeEntry(key: string, value: string): Promise<void> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await cipherKey(), new TextEncoder().encode(value));
  await run('readwrite', (entries) => entries.put({ iv, text } satisfies Entry, entryOf(key)));
}

export async function removeEntry(key: string): Promise<void> {
  await run('readwrite', (entries) => entries.delete(entryOf(key)));
}
