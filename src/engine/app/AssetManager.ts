// Brings a pack of files up to date. What is new grows in a folder of its own, beside the version that runs, and counts only
// once it is whole: whatever happens meanwhile, the old one is as it was.
import { platform } from '../platform';
import { download } from './download';
import type { Bytes, Files } from './host';
import { type Asset, hasSame, type Manifest, openManifest, readManifest } from './manifest';
import { digestOf } from './signature';

export interface Pack {
  /** Path of its manifest, below its address as in the app. */
  readonly manifest: string;
  /** Its folder among the files that may be written. */
  readonly storage: string;
}

export type Outcome = 'noLocalManifest' | 'noRemoteManifest' | 'upToDate' | 'failed' | 'full' | 'finished';

/** Files that have come, of how many, and the last of them. */
export type Progress = (done: number, total: number, path?: string) => void;

/** Bytes. */
const LARGEST_MANIFEST = 4 << 20;
/** Files that are fetched at the same time. */
const AT_ONCE = 6;

export class AssetManager {
  /** Downloads at the same time. */
  atOnce = AT_ONCE;
  /** What still has to come after a failed update. */
  missing: string[] = [];
  /** Once finished: the folders to look in first from the next start on. */
  searchPaths: string[] = [];
  private readonly files: Files;
  private isFull = false;

  constructor(
    private readonly pack: Pack,
    /** Negative when the second version is newer. */
    private readonly compare: (running: string, newest: string) => number,
    private readonly publicKey: string,
    /** The address of the game's server, which manifests don't name. */
    private readonly server: string,
  ) {
    this.files = platform.host!.files;
  }

  private get storage() {
    return `${this.files.writable}${this.pack.storage}/`;
  }

  /** Called again after a failure, it fetches only what is missing. */
  async update(progress: Progress): Promise<Outcome> {
    this.isFull = false;
    try {
      return await this.compareAndFill(progress);
    } catch (error) {
      console.warn('The update broke off', error);
      return 'failed';
    }
  }

  private async compareAndFill(progress: Progress): Promise<Outcome> {
    const { manifest } = this.pack;
    const running = readManifest(await this.files.read(manifest));
    if (!running) return 'noLocalManifest';
    const sent = await this.fetch(running.root + manifest, LARGEST_MANIFEST);
    const newest = sent && (await openManifest(sent, this.publicKey));
    if (!sent || newest?.path !== manifest) return 'noRemoteManifest';
    if (this.compare(running.version, newest.version) >= 0) return 'upToDate';

    const folder = `${this.storage}${newest.version}/`;
    await this.makeRoom(folder);
    await this.files.remove(folder + manifest); // until the end, it is not whole
    await this.fill(folder, running, newest, progress);
    // the last file makes the version whole
    const isWhole = !this.missing.length && (await this.save(folder + manifest, sent));
    if (!isWhole) return this.isFull ? 'full' : 'failed';
    this.searchPaths = [folder, ...this.files.searchPaths.filter((path) => !path.startsWith(this.storage))];
    return 'finished';
  }

  /** Versions that neither run nor are coming are in the way. */
  private async makeRoom(coming: string) {
    const versions = new Set([...(await this.files.sizes(this.storage)).keys()].map((path) => path.split('/')[0]));
    for (const version of versions) {
      const folder = `${this.storage}${version}/`;
      if (folder !== coming && !this.files.searchPaths.includes(folder)) await this.files.remove(folder);
    }
  }

  /** What the installed app has stays there; all else comes from the running version or from outside. */
  private async fill(folder: string, running: Manifest, { root, assets }: Manifest, progress: Progress) {
    const { files, pack } = this;
    const app = readManifest(await files.read(files.app + pack.manifest));
    const wanted = Object.entries(assets).filter(([path, asset]) => !hasSame(app, path, asset));
    const bring = async (path: string, asset: Asset) => {
      const kept = folder + path;
      if (await fits(await files.read(kept), asset)) return true;
      if (hasSame(running, path, asset) && (await this.keep(kept, asset, await files.read(path)))) return true;
      return this.keep(kept, asset, await this.fetch(root + path, asset.size));
    };
    this.missing = [];
    let done = 0;
    await together(wanted, this.atOnce, async ([path, asset]) => {
      if (!this.isFull && (await bring(path, asset))) progress(++done, wanted.length, path);
      else this.missing.push(path);
    });
  }

  private fetch(path: string, limit: number) {
    return download(new URL(path, this.server).href, limit);
  }

  private async keep(path: string, asset: Asset, content?: Bytes) {
    return (await fits(content, asset)) && this.save(path, content!);
  }

  private async save(path: string, content: Bytes) {
    try {
      await this.files.write(path, content);
      return true;
    } catch (error) {
      this.isFull = true;
      console.warn(`${path} cannot be kept`, error);
      return false;
    }
  }
}

const fits = async (content: Bytes | undefined, { size, digest }: Asset) =>
  content?.length === size && (await digestOf(content)) === digest;

/** Works through a list, so many at the same time. */
async function together<T>(list: readonly T[], atOnce: number, work: (one: T) => Promise<void>) {
  const queue = list.values();
  const worker = async () => {
    for (const one of queue) await work(one);
  };
  await Promise.all(Array.from({ length: atOnce }, worker));
}
