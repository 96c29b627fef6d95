// The faces of the great ones, for small signs, on which nobody could make out a whole figure.
import { group } from '../basics';
import { imageArrives } from '../collage';
import { icon, type PictureName } from '../pictures';
import { KINDS } from '../serpents/kits';
import { byName } from './sheets';

const FILES = byName(
  import.meta.glob<string>('../cast/faces/*.webp', { eager: true, import: 'default', query: '?url' }),
);

export const hasHead = (name: string) => !!FILES[name];

/** Fetches the face: a sign that asks for it only then is empty at first. */
export async function fetchHead(name: string) {
  const file = FILES[name];
  if (file) await imageArrives(file);
}

/** Who has no face of his own is shown as a whole: those are small, or nothing but a head. Some have two. */
export function headOf(name: PictureName, size: number) {
  const [first, second] = KINDS[name]?.heads ?? [];
  if (!first || !second) return icon(FILES[name] ?? name, size);
  const part = size * 0.72;
  return group(
    [size, size],
    icon(first, part).at(size * 0.14, size * 0.15),
    icon(second, part).at(-size * 0.14, -size * 0.13),
  );
}
