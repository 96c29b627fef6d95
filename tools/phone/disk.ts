// Where the stand-in phone keeps its files: in the browser for good, in tests for as long as they like.
import type { Bytes } from '#engine/app/host';

/** Every operation is done whole or not at all. */
export interface Disk {
  read(path: string): Promise<Bytes | undefined>;
  write(path: string, content: Bytes): Promise<void>;
  remove(paths: readonly string[]): Promise<void>;
  sizes(): Promise<Map<string, number>>;
}

export class MemoryDisk implements Disk {
  readonly files = new Map<string, Bytes>();

  async read(path: string) {
    return this.files.get(path);
  }
  async write(path: string, content: Bytes) {
    this.files.set(path, content);
  }
  async remove(paths: readonly string[]) {
    for (const path of paths) this.files.delete(path);
  }
  async sizes() {
    return new Map(Array.from(this.files, ([path, { length }]) => [path, length]));
  }
}

/** A database of the browser: the page and its worker see the same files. */
export class BrowserDisk implements Disk {
  private readonly opened = new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('phone', 1);
    request.onupgradeneeded = () => {
      for (const store of ['files', 'sizes']) request.result.createObjectStore(store);
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

  async read(path: string) {
    const files = (await this.opened).transaction('files').objectStore('files');
    return answerOf<Bytes | undefined>(files.get(path));
  }

  write(path: string, content: Bytes) {
    return this.writeAll([[path, content]]);
  }

  writeAll(contents: Iterable<[path: string, content: Bytes]>) {
    return this.change((files, sizes) => {
      for (const [path, content] of contents) {
        files.put(content, path);
        sizes.put(content.length, path);
      }
    });
  }

  remove(paths: readonly string[]) {
    return this.change((files, sizes) => {
      for (const path of paths) {
        files.delete(path);
        sizes.delete(path);
      }
    });
  }

  async sizes() {
    const sizes = (await this.opened).transaction('sizes').objectStore('sizes');
    const [paths, values] = await Promise.all([answerOf(sizes.getAllKeys()), answerOf<number[]>(sizes.getAll())]);
    return new Map(paths.map((path, i) => [String(path), values[i]!]));
  }

  private async change(work: (files: IDBObjectStore, sizes: IDBObjectStore) => void) {
    const change = (await this.opened).transaction(['files', 'sizes'], 'readwrite');
    work(change.objectStore('files'), change.objectStore('sizes'));
    await new Promise<void>((resolve, reject) => {
      change.oncomplete = () => resolve();
      change.onabort = () => reject(change.error);
    });
  }
}

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
