// Reads tables from an object that the page may bring along, which saves a request for each of them.

type Files = Record<string, () => Promise<unknown>>;

/** The same files, but tables that are in the page's object come from there. The page can add that object at any time. */
export const PackedJsonHook = (files: Files): Files =>
  Object.fromEntries(
    Object.entries(files).map(([file, load]) => {
      const name = /([^/]+)\.json$/.exec(file)?.[1];
      return [file, name === undefined ? load : async () => carried(name) ?? load()];
    }),
  );

function carried(name: string) {
  const { packagedJson } = globalThis as { packagedJson?: Record<string, unknown> };
  return packagedJson && Object.hasOwn(packagedJson, name) ? { default: packagedJson[name] } : undefined;
}
