// Before anything of the game runs, the app asks here which version it shall start.
import type { Bytes, Files } from '../engine/app/host';
import { readManifest } from '../engine/app/manifest';
import { compareVersions, MAIN, packIn } from './packs';

/**
 * Of the folders that updates have left, those that may come before the app's own files: each is whole, and newer than what
 * it covers. An app that was installed anew may have overtaken them.
 */
export async function foldersAtStart(files: Files, noted: string | null): Promise<string[]> {
  let folders: string[] = [];
  for (const folder of inOrder(noted)) {
    const pack = packIn(folder)!;
    const beneath = await Promise.all([...folders, ''].map((path) => files.read(path + pack.manifest)));
    const covered = versionOf(beneath.find(Boolean));
    const version = await wholeVersion(files, folder, pack.manifest);
    if (version && compareVersions(covered, version) < 0) folders = [folder, ...folders];
  }
  return folders;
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

const versionOf = (manifest?: Bytes) => (manifest && readManifest(manifest)?.version) || '0';

async function wholeVersion(files: Files, folder: string, manifestPath: string) {
  const manifest = readManifest((await files.read(folder + manifestPath)) ?? new Uint8Array());
  if (!manifest) return undefined;
  const sizes = await files.sizes(folder);
  const isWhole = Object.entries(manifest.assets).every(([path, { size }]) => sizes.get(path) === size);
  return isWhole ? manifest.version : undefined;
}
