// What the phone's app can bring up to date by itself: the game, and each language that is not built in.
import { ConstantVals } from '../../core/base/ConstantVals';
import type { Pack } from '../../engine/app/AssetManager';

/** Whoever makes the versions signs them; this is the other half of that key. */
export const makersKey = (): string => import.meta.env.VITE_UPDATE_KEY ?? '';

export interface GamePack extends Pack {
  /** Where the version is noted, in the local storage. */
  readonly versionKey: string;
}

const manifestOf = (name: string) => `resources/Manifest/${name}/project.manifest`;

export const MAIN: GamePack = {
  manifest: manifestOf('Main'),
  storage: 'krellbank-remote-asset',
  versionKey: ConstantVals.JS_VERSION_SERVERCONTROL,
};

/** By the folder of its files, such as "langen". */
export const languagePack = (name: string): GamePack => ({
  manifest: manifestOf(name),
  storage: `sub${name}-remote-asset`,
  versionKey: `${ConstantVals.LANGUAGE_RES}_${name}`,
});

/** The folders to look in first, as JSON: what an update leaves for the next start. */
export const SEARCH_PATHS = 'HotUpdateSearchPaths';

/** The pack whose version lies in that folder. */
export function packIn(folder: string): GamePack | undefined {
  const storage = folder.split('/').at(-3);
  const language = /^sub(lang\w+)-remote-asset$/.exec(storage ?? '')?.[1];
  return storage === MAIN.storage ? MAIN : language ? languagePack(language) : undefined;
}

/** Part by part; below 0 when the second is newer, also when it only has more parts. */
export function compareVersions(running: string, newest: string) {
  const [a, b] = [running.split('.'), newest.split('.')];
  for (const [i, part] of a.entries()) {
    const difference = Number(part) - Number(b[i] ?? 0);
    if (difference) return difference;
  }
  return b.length > a.length ? -1 : 0;
}
