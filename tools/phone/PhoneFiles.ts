// The files of the stand-in phone: the app as it was installed, and a folder that the game may write to.
import type { Bytes, Files } from '#engine/app/host';
import type { Disk } from './disk';

/** Where the page notes the folders that come first, for its worker. */
export const NOTED = '/system/searchPaths';
/** What the update service says about a new app, if this phone shall find one. */
export const NEW_APP = '/system/newApp';

export class PhoneFiles implements Files {
  readonly app = '/app/';
  readonly writable = '/data/';
  searchPaths: readonly string[] = [];

  constructor(
    private readonly disk: Disk,
    /** Bytes that fit on the phone. */
    private readonly space = Number.POSITIVE_INFINITY,
  ) {}

  async read(path: string) {
    if (path.startsWith('/')) return this.disk.read(path);
    for (const folder of [...this.searchPaths, this.app]) {
      const content = await this.disk.read(folder + path);
      if (content) return content;
    }
    return undefined;
  }

  async write(path: string, content: Bytes) {
    if (!path.startsWith(this.writable)) throw new Error(`${path} may not be written`);
    if (this.space !== Number.POSITIVE_INFINITY) {
      const sizes = await this.disk.sizes();
      sizes.set(path, content.length);
      if ([...sizes.values()].reduce((sum, size) => sum + size, 0) > this.space) throw new Error('The disk is full');
    }
    await this.disk.write(path, content);
  }

  createFolder(path: string) {
    return this.write(`${path.replace(/\/$/, '')}/.folder`, new Uint8Array());
  }

  async remove(path: string) {
    const folder = path.endsWith('/') ? path : `${path}/`;
    const paths = [...(await this.disk.sizes()).keys()].filter((one) => one === path || one.startsWith(folder));
    await this.disk.remove(paths);
  }

  async sizes(folder: string) {
    const below = [...(await this.disk.sizes())].filter(([path]) => path.startsWith(folder));
    return new Map(below.map(([path, size]) => [path.slice(folder.length), size]));
  }
}
