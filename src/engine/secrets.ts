// Texts that must not lie open on the device: encrypted with a key that the browser uses, but gives to nobody.

/** Every one of them fails where the browser protects nothing, as on a page that came without encryption. */
export interface Secrets {
  /** Done once the text is safe on the disk. */
  keep(name: string, text: string): Promise<void>;
  /** Nothing where there is none. */
  read(name: string): Promise<string | undefined>;
  forget(name: string): Promise<void>;
}

interface Locked {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly content: ArrayBuffer;
}

/** The name of the store. */
const NAME = 'secrets';
/** The entry that holds the key: beside it lies what it locks away. */
const KEY = 'key';
const KIND = 'AES-GCM';

let opened: Promise<IDBDatabase> | undefined;

const answerOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function openDisk() {
  const request = indexedDB.open(NAME, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(NAME);
  return answerOf(request);
}

const disk = () => (opened ??= openDisk());

async function load<Kept>(name: string): Promise<Kept | undefined> {
  return answerOf((await disk()).transaction(NAME).objectStore(NAME).get(name));
}

async function change(make: (store: IDBObjectStore) => unknown) {
  const transaction = (await disk()).transaction(NAME, 'readwrite');
  make(transaction.objectStore(NAME));
  await new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

async function theKey() {
  const known = await load<CryptoKey>(KEY);
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: KIND, length: 256 }, false, ['encrypt', 'decrypt']);
  await change((store) => store.add(made, KEY)).catch(() => {}); // another page was faster: its key holds
  return (await load<CryptoKey>(KEY))!;
}

export const browserSecrets: Secrets = {
  async keep(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const content = await crypto.subtle.encrypt({ name: KIND, iv }, await theKey(), new TextEncoder().encode(text));
    await change((store) => store.put({ iv, content } satisfies Locked, name));
  },
  async read(name) {
    const locked = await load<Locked>(name);
    if (!locked) return;
    const text = await crypto.subtle.decrypt({ name: KIND, iv: locked.iv }, await theKey(), locked.content);
    return new TextDecoder().decode(text);
  },
  forget: (name) => change((store) => store.delete(name)),
};
