// Whatever is loaded by path: prefabs, tables, skeletons, clips. The file's path below resources/ is the path in the code.
import { picturesArrived, tidy, warnOnce } from './picture';
import { refuseTwins } from './twins';

type Importer = () => Promise<unknown>;

export type Progress = (done: number, total: number, path: string) => void;

/** The file `fish[type].ts` answers all paths such as `fish14`: its default export is given the part in brackets, "14". */
type Family = { default: (...parts: string[]) => unknown };

const pathOf = (file: string) => tidy(file.replace(/^.*?resources\//, '').replace(/\.\w+$/, ''));

class Resources {
  private readonly importers = new Map<string, Importer>();
  /** Files such as `fish[type].ts`, which answer all paths of that shape. */
  private readonly families = new Map<string, readonly [shape: RegExp, load: Importer]>();
  private readonly loaded = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();

  /** Takes the result of `import.meta.glob` over the resources folder. */
  mount(modules: Record<string, Importer>) {
    const files = Object.keys(modules).map((file) => [file, pathOf(file)] as const);
    refuseTwins(files, (path) => `answer for the path ${path}`);
    for (const [file, path] of files) {
      const load = modules[file]!;
      if (!path.includes('[')) this.importers.set(path, load);
      else this.families.set(path, [new RegExp(`^${path.replace(/\[\w+\]/g, '([^/]+?)')}$`), load]);
    }
  }

  has(path: string) {
    return !!this.importerOf(tidy(path));
  }

  private importerOf(key: string): Importer | undefined {
    const own = this.importers.get(key);
    if (own) return own;
    for (const [shape, load] of this.families.values()) {
      const parts = shape.exec(key)?.slice(1);
      if (parts) return async () => ({ default: ((await load()) as Family).default(...parts) });
    }
    return undefined;
  }

  /** Paths that start with a folder. */
  in(folder: string) {
    const start = `${tidy(folder)}/`;
    return [...this.importers.keys()].filter((path) => path.startsWith(start));
  }

  get busy() {
    return this.loading.size > 0;
  }

  /** What is already there, or nothing. */
  cached<T>(path: string): T | undefined {
    return this.loaded.get(tidy(path)) as T | undefined;
  }

  /** The default export of the file; null, with one warning, when there is none. Asking twice loads once. */
  load<T>(path: string): Promise<T | null> {
    const key = tidy(path);
    const known = this.loaded.get(key);
    if (known !== undefined) return Promise.resolve(known as T);
    let loading = this.loading.get(key);
    if (!loading) {
      loading = this.fetch(key).finally(() => this.loading.delete(key));
      this.loading.set(key, loading);
    }
    return loading as Promise<T | null>;
  }

  /** Fetches all that a scene will show, before it is wanted. What fails here is told when the scene itself comes. */
  async prepare(path: string) {
    const create = await this.load(path);
    if (isPrefab(create)) await this.ripen(create).catch((error) => console.warn(`${path} cannot be prepared`, error));
  }

  /** False if any of them can't be loaded. */
  async loadAll(paths: readonly string[], progress?: Progress) {
    let done = 0;
    const loaded = await Promise.all(
      paths.map(async (path) => {
        const it = await this.load(path);
        progress?.(++done, paths.length, path);
        return it;
      }),
    );
    return !loaded.includes(null);
  }

  private async fetch(key: string) {
    const load = this.importerOf(key);
    try {
      const file = await load?.().catch(load); // what gets lost on the way is asked for once more
      const value = (file as { default: unknown } | undefined)?.default;
      if (value === undefined) {
        warnOnce(`There is no resource at ${key}`);
        return null;
      }
      // a scene is built only once: the stage waits for its pictures
      if (isPrefab(value) && !key.startsWith('scenes/')) await this.ripen(value);
      this.loaded.set(key, value);
      return value;
    } catch (error) {
      console.error(`The resource ${key} cannot be loaded`, error);
      return null;
    }
  }

  /** A prefab counts as loaded once its pictures are: a first instance asks for them all. */
  private async ripen(create: () => { node: { destroy(): void } }) {
    create().node.destroy();
    await picturesArrived();
  }
}

const isPrefab = (value: unknown): value is () => { node: { destroy(): void } } =>
  typeof value === 'function' && 'isPrefab' in value;

export const resources = new Resources();
