// At the start on a phone, before anything else of the game runs: finds the newest version whose files are complete.
import type { Files } from '#engine/app/host';
import { type Asset, hasSame, readManifest } from '#engine/app/manifest';
import { compareVersions, MAIN, packIn } from './packs';

/** The folder in which the phone's store puts files that are too large for the app. */
const BESIDE_THE_APP = 'obb/';

/**
 * The folders from which files are read before the app's own, the first one first: that of the store, then the newest whole
 * version of each pack. One counts only if it is newer than the app, which may have been installed anew since.
 */
export async function foldersAtStart(files: Files): Promise<string[]> {
  let folders: string[] = [];
  for (const folder of await versionsIn(files)) {
    const pack = packIn(folder)!;
    const beneath = await Promise.all([...folders, files.app].map((path) => files.read(path + pack.manifest)));
    const covered = readManifest(beneath.find(Boolean))?.version ?? '0';
    const version = await wholeVersion(files, folder, pack.manifest);
    if (version && compareVersions(covered, version) < 0) folders = [folder, ...folders];
  }
  return [files.writable + BESIDE_THE_APP, ...folders];
}

/** What updates have left, the newest first. The game comes before languages, which may be newer than the game. */
async function versionsIn(files: Files) {
  const paths = [...(await files.sizes(files.writable)).keys()];
  const folders = new Set(paths.map((path) => `${files.writable}${path.split('/', 2).join('/')}/`));
  const version = (folder: string) => folder.split('/').at(-2)!;
  const isGame = (folder: string) => Number(packIn(folder) === MAIN);
  return [...folders].filter(packIn).sort((a, b) => isGame(b) - isGame(a) || compareVersions(version(b), version(a)));
}

/**
 * The version of a folder, or undefined if it isn't complete. A file may also be the same in the app, and is not in the folder
 * then.
 */
async function wholeVersion(files: Files, folder: string, manifestPath: string) {
  const manifest = readManifest(await files.read(folder + manifestPath));
  if (!manifest) return undefined;
  const app = readManifest(await files.read(files.app + manifestPath));
  const sizes = await files.sizes(folder);
  const isThere = ([path, asset]: [string, Asset]) => sizes.get(path) === asset.size || hasSame(app, path, asset);
  return Object.entries(manifest.assets).every(isThere) ? manifest.version : undefined;
}
