// Finds sounds in their tables, which load when something in them is first asked for.
import type { Clip, Clips } from './clip';

/** Table files by name, each giving its sounds when called. */
export type SoundTables = Record<string, Loader>;
type Loader = () => Promise<unknown>;

/** The name of a sound, however its path is written. */
export const plain = (path: string) => path.trim().replace(/^\/|\.mp3$/g, '');

export class Library {
  private readonly clips = new Map<string, Clip>();
  private readonly warned = new Set<string>();
  private loaders: Loader[] = [];

  /** The first table by name is for the first screens; the others load together once a sound is asked for that it lacks. */
  mount(tables: SoundTables) {
    this.loaders = Object.keys(tables)
      .sort()
      .map((name) => tables[name] as Loader);
  }

  /** The sound, if its table is there already. */
  get(name: string) {
    return this.clips.get(name);
  }

  /** Whether no table has it, which is told once. */
  lacks(name: string) {
    if (this.clips.has(name) || this.loaders.length) return false;
    this.warn(`There is no sound "${name}".`);
    return true;
  }

  async find(name: string): Promise<Clip | undefined> {
    if (!this.clips.size) await this.load(this.loaders.slice(0, 1));
    if (!this.clips.has(name)) await this.load(this.loaders);
    this.lacks(name);
    return this.clips.get(name);
  }

  private async load(loaders: Loader[]) {
    await Promise.all(
      loaders.map(async (loader) => {
        try {
          const clips = (await loader()) as Clips;
          for (const [path, clip] of Object.entries(clips)) this.clips.set(plain(path), clip);
          this.loaders = this.loaders.filter((other) => other !== loader);
        } catch (error) {
          this.warn(`A sound table cannot be loaded now: ${error}`); // the next sound that needs it tries again
        }
      }),
    );
  }

  private warn(text: string) {
    if (!this.warned.has(text)) console.warn(text);
    this.warned.add(text);
  }
}
