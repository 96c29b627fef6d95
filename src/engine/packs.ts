// Packs: pictures that are fetched many at a time, as data by the addresses of their files.

type Pack = Readonly<Record<string, string>>;

const packs: Promise<Pack>[] = [];

/** Fetches the first pack, then the others. What is asked for meanwhile waits: it may be among them. */
export function fetchPacks(...loads: readonly (() => Promise<{ default: Pack }>)[]) {
  for (const load of loads) {
    const pack = Promise.resolve(packs[0]).then(load).catch(load);
    packs.push(
      pack.then(
        (it) => it.default,
        () => ({}), // each can still be had by itself
      ),
    );
  }
}

/** Where to take a file from: out of a pack, or from its own address. */
export async function sourceOf(url: string) {
  for (const pack of packs) {
    const data = (await pack)[url];
    if (data) return data;
  }
  return url;
}
