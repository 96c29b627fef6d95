// The page may carry tables along in one object, so that they need no request of their own.

type Files = Record<string, () => Promise<unknown>>;

/** The same files; a table that the page has under its name comes from there. The page may add it at any time. */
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
