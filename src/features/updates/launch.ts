// Before anything of the game runs, the app asks here which version it shall start.
import type { Files } from '../../engine/app/host';
import { type Asset, hasSame, readManifest } from '../../engine/app/manifest';
import { compareVersions, MAIN, packIn } from './packs';

/** Where the phone's store puts files that were too large for the app. */
const BESIDE_THE_APP = 'obb/';

/**
 * Of the folders that updates have left, those that may come before the app's own files: each is whole, and newer than what
 * it covers. An app that was installed anew may have overtaken them.
 * What the store has delivered beside the app comes before all.
 */
export async function foldersAtStart(files: Files, noted: string | null): Promise<string[]> {
  let folders: string[] = [];
  for (const folder of inOrder(noted)) {
    const pack = packIn(folder)!;
    const beneath = await Promise.all([...folders, files.app].map((path) => files.read(path + pack.manifest)));
    const covered = readManifest(beneath.find(Boolean))?.version ?? '0';
    const version = await wholeVersion(files, folder, pack.manifest);
    if (version && compareVersions(covered, version) < 0) folders = [folder, ...folders];
  }
  return [files.writable + BESIDE_THE_APP, ...folders];
}

/** The game's own first: a language may be newer than the game that brought it. */
function inOrder(noted: string | null): string[] {
  try {
    const folders = (JSON.parse(noted ?? '[]') as unknown[]).filter((one) => typeof one === 'string' && packIn(one));
    return (folders as string[]).sort((a, b) => Number(packIn(b) === MAIN) - Number(packIn(a) === MAIN));
  } catch {
    return [];
  }
}

/** Nothing when a file is neither in the folder nor the same in the app, which may have been installed anew since. */
async function wholeVersion(files: Files, folder: string, manifestPath: string) {
  const manifest = readManifest(await files.read(folder + manifestPath));
  if (!manifest) return undefined;
  const app = readManifest(await files.read(files.app + manifestPath));
  const sizes = await files.sizes(folder);
  const isThere = ([path, asset]: [string, Asset]) => sizes.get(path) === asset.size || hasSame(app, path, asset);
  return Object.entries(manifest.assets).every(isThere) ? manifest.version : undefined;
}
