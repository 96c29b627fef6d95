// A phone for tests. The game on it can be killed at any moment, and the files on its disk stay. There is also a server that
// offers new versions.
import { generateKeyPairSync } from 'node:crypto';
import { vi } from 'vitest';
import { GlobalConfig } from '#core/base/GlobalConfig';
import type { Bytes, Host } from '#engine/app/host';
import { platform } from '#engine/platform';
import { foldersAtStart } from '#features/updates/launch';
import { MAIN } from '#features/updates/packs';
import { type Disk, MemoryDisk } from '../../tools/phone/disk';
import { PhoneFiles } from '../../tools/phone/PhoneFiles';
import { publicHalf, seal } from '../../tools/release.mjs';

const newKey = () =>
  generateKeyPairSync('ec', { namedCurve: 'P-256' }).privateKey.export({ type: 'pkcs8', format: 'pem' }) as string;
export const makersKey = newKey();
export const strangersKey = newKey();
vi.stubEnv('VITE_UPDATE_KEY', publicHalf(makersKey));
GlobalConfig.web_url = 'http://maker'; // not where the phone's own files are

export const bytes = (text: string) => new TextEncoder().encode(text);
export const textOf = (content?: Bytes) => content && new TextDecoder().decode(content);

export type Texts = Record<string, string>;

/** All files of a version of the game, with its signed list of files. */
export function versionOf(version: string, files: Texts, { path = MAIN.manifest, key = makersKey } = {}): Texts {
  const contents = Object.fromEntries(Object.entries(files).map(([name, text]) => [name, bytes(text)]));
  return { ...files, [path]: seal({ path, version }, contents, key) };
}

/** The files on the server for updates, the addresses that were asked for, and pages that answer with JSON. */
export const server = { files: {} as Texts, asked: [] as string[], pages: {} as Record<string, unknown> };

/** Puts files on that server. `cut` can shorten a file, or lose it. */
export function serve(files: Texts, cut: (path: string, text: string) => string | undefined = (_, text) => text) {
  server.files = files;
  server.asked = [];
  platform.fetch = async (address) => {
    const page = /(\w+)\/?\?/.exec(address)?.[1] ?? '';
    if (page in server.pages) return new Response(JSON.stringify(server.pages[page]));
    const path = address.replace('http://maker/', '');
    server.asked.push(path);
    const text = path in server.files ? cut(path, server.files[path]!) : undefined;
    if (text === undefined) throw new TypeError('fetch failed');
    return new Response(text);
  };
}

/** A disk that stops answering after so many operations, as if the game had been killed. */
export class MortalDisk implements Disk {
  private readonly mourners: (() => void)[] = [];
  readonly died = new Promise<void>((resolve) => this.mourners.push(resolve));

  constructor(
    private readonly disk: Disk,
    private steps = Number.POSITIVE_INFINITY,
  ) {}

  read = (path: string) => this.live(() => this.disk.read(path));
  write = (path: string, content: Bytes) => this.live(() => this.disk.write(path, content));
  remove = (paths: readonly string[]) => this.live(() => this.disk.remove(paths));
  sizes = () => this.live(() => this.disk.sizes());

  private live<T>(work: () => Promise<T>): Promise<T> {
    if (this.steps-- > 0) return work();
    for (const mourn of this.mourners) mourn();
    return new Promise(() => {});
  }
}

export class Phone {
  readonly disk = new MemoryDisk();
  restarts = 0;
  isOpen = true;

  constructor(app: Texts) {
    this.install(app);
  }

  install(app: Texts) {
    for (const [path, text] of Object.entries(app)) this.disk.files.set(`/app/${path}`, bytes(text));
  }

  /** Starts the game, with the newest version whose files are complete. */
  async start(more: { steps?: number; space?: number; system?: Host['system'] } = {}) {
    const files = new PhoneFiles(this.disk, more.space);
    files.searchPaths = await foldersAtStart(files);
    const mortal = new MortalDisk(this.disk, more.steps);
    const running = Object.assign(new PhoneFiles(mortal, more.space), { searchPaths: files.searchPaths });
    platform.host = {
      system: more.system ?? 'Android',
      files: running,
      call: () => undefined,
      keepScreenOn: () => {},
      restart: () => void this.restarts++,
      end: () => void (this.isOpen = false),
    };
    return { died: mortal.died, read: async (path: string) => textOf(await files.read(path)) };
  }
}
