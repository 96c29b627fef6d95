// What a fish looks like, alive but without a will of its own: for the sea, the pay table and whoever else shows one.

import { LOOKS } from '../../../../../core/fish/looks';
import { fish, icon, type PictureName } from '../../../../../ui';
import { headOf, isPuppet, isSerpent, puppet, serpent } from '../../../../../ui/table';

/** Of a fish that holds another one, the part that this fills. */
const INSIDE = 0.6;
/** Smaller ones come in schools, where nobody sees them blink. */
const BLINKS = 60;

/** The fish of that type, as wide as `size`; undefined when there is no such type. */
export function fishArt(type: number, size = LOOKS[type]?.size ?? 0) {
  const look = LOOKS[type];
  if (!look) return undefined;
  const { skin, carries, holds } = look;
  if (isSerpent(skin)) return serpent(skin, size, look);
  if (isPuppet(skin)) return puppet(skin, size, look);
  const body = fish(skin as PictureName, size, { ...look, blinks: size > BLINKS });
  if (holds) body.put(fishArt(holds, size * INSIDE)!).place({ name: 'inside' });
  return carries ? body.add(icon(carries, size * 0.46).at(size * 0.02, size * 0.34)) : body;
}

/** What a small sign shows of it. */
export const fishFace = (type: number, size: number) => headOf(LOOKS[type]!.skin as PictureName, size);

/** What a banner shows of it: all but the body of a great serpent, which would lie beneath the words. */
export const fishBust = (type: number, size: number) =>
  isSerpent(LOOKS[type]?.skin ?? '') ? fishFace(type, size * 0.8) : fishArt(type, size);
