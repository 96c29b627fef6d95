// The list of all files of a version. Its first line is the maker's signature of the JSON that follows.
import type { Bytes } from './host';
import { isGenuine } from './signature';

export interface Manifest {
  /** Where it lies itself: the manifest of one pack does not pass for that of another. */
  readonly path: string;
  /** Whole numbers between dots. */
  readonly version: string;
  /** Address below which the newest version lies, manifest and files; as seen from the game's server. */
  readonly root: string;
  readonly assets: Readonly<Record<string, Asset>>;
}

export interface Asset {
  readonly size: number;
  /** SHA-256, in lower-case hex. */
  readonly digest: string;
}

/** As a byte. */
const NEW_LINE = 10;

/** Nothing when it is no manifest, or names anything that would lie outside its folder. */
export function readManifest(content: Bytes | undefined): Manifest | undefined {
  if (!content) return undefined;
  try {
    const text = new TextDecoder().decode(content);
    const manifest = JSON.parse(text.slice(text.indexOf('\n') + 1)) as Manifest;
    const { path, version, root, assets } = manifest;
    const isSound =
      isInside(path) &&
      /^\d+(\.\d+)*$/.test(version) &&
      typeof root === 'string' &&
      Object.entries(assets).every(([file, asset]) => isInside(file) && file !== path && isAsset(asset));
    return isSound ? manifest : undefined;
  } catch {
    return undefined;
  }
}

/** The same for a manifest that was downloaded: it counts only if its maker has signed it. */
export async function openManifest(content: Bytes, publicKey: string) {
  const end = content.indexOf(NEW_LINE);
  const signature = new TextDecoder().decode(content.slice(0, Math.max(0, end)));
  return (await isGenuine(content.slice(end + 1), signature, publicKey)) ? readManifest(content) : undefined;
}

/** Whether a version has the very same file there. */
export const hasSame = (manifest: Manifest | undefined, path: string, { digest }: Asset) =>
  !!manifest && Object.hasOwn(manifest.assets, path) && manifest.assets[path]!.digest === digest;

const isAsset = ({ size, digest }: Asset) => Number.isSafeInteger(size) && size >= 0 && /^[0-9a-f]{64}$/.test(digest);

/** Plain names between single slashes. */
const isInside = (path: string) => path.split('/').every((name) => /^[\w@+~-][\w@+~.-]*$/.test(name));
