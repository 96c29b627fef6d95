// The packs that can be updated on a phone without a new app: the game, and each language that isn't built in.
import { StorageKeys } from '#core/base/StorageKeys';
import type { Pack } from '#engine/app/AssetManager';

/** The public key with which the signature of updates is checked. */
export const makersKey = (): string => import.meta.env.VITE_UPDATE_KEY ?? '';

export interface GamePack extends Pack {
  /** The key in the local storage under which the version is noted. */
  readonly versionKey: string;
}

const manifestOf = (name: string) => `resources/Manifest/${name}/project.manifest`;

export const MAIN: GamePack = {
  manifest: manifestOf('Main'),
  storage: 'krellbank-remote-asset',
  versionKey: StorageKeys.JS_VERSION_SERVERCONTROL,
};

/** The pack of a language, by the folder of its files, such as "langen". */
export const languagePack = (name: string): GamePack => ({
  manifest: manifestOf(name),
  storage: `sub${name}-remote-asset`,
  versionKey: `${StorageKeys.LANGUAGE_RES}_${name}`,
});

/** The key in the local storage for the folders that the next start reads first, as JSON. The game itself finds them without. */
export const SEARCH_PATHS = 'HotUpdateSearchPaths';

/** The pack that belongs to such a folder. */
export function packIn(folder: string): GamePack | undefined {
  const storage = folder.split('/').at(-3) ?? '';
  if (storage === MAIN.storage) return MAIN;
  const language = /^sub(lang\w+)-remote-asset$/.exec(storage)?.[1];
  return language ? languagePack(language) : undefined;
}

/** Compares two versions part by part: below 0 if the second is newer, or the same with more parts. */
export function compareVersions(running: string, newest: string) {
  const [a, b] = [running.split('.'), newest.split('.')];
  for (const [i, part] of a.entries()) {
    const difference = Number(part) - Number(b[i] ?? 0);
    if (difference) return difference;
  }
  return b.length > a.length ? -1 : 0;
}
