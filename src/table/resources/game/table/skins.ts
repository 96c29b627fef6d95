// The pictures of fish by the names that src/fish/looks.ts gives them, in the colours that it asks for.
import type { Picture } from '../../../../engine/picture';
import { PICTURE_SIZE, PICTURES, type PictureName } from '../../../../ui';
import { collage, stamp } from '../../../../ui/collage';
import { type Dye, isDyed } from '../../../../ui/dyes';
import { once } from '../../../../ui/paint';
import { type CharacterName, characterOf } from '../../../../ui/table';
import { CREATURES } from './creatures';

const MARGIN = 48;
const MIDDLE = PICTURE_SIZE / 2;

/** Characters under the name of what they are here. */
const FACES: Readonly<Record<string, CharacterName>> = { sharkFace: 'shark', crabFace: 'crab', whaleFace: 'whale' };

/** There are pictures of that name, too, but here the characters are meant. */
const PERSONS: Readonly<Record<string, true>> = { mermaid: true, unicorn: true, goblin: true };

const painted = once((name: keyof typeof CREATURES) =>
  collage(PICTURE_SIZE, PICTURE_SIZE, MARGIN, CREATURES[name], 1.5),
);

function sourceOf(name: string): PictureName | Picture {
  if (name in PICTURES && !(name in PERSONS)) return name as PictureName;
  if (name in CREATURES) return painted(name as keyof typeof CREATURES);
  return characterOf(FACES[name] ?? (name as CharacterName));
}

/** A painted picture in other colours. */
const dyed = once((name: string, hue?: number, saturation?: number, brightness?: number, gold?: boolean) =>
  collage(
    PICTURE_SIZE,
    PICTURE_SIZE,
    MARGIN,
    (ctx) => stamp(ctx, sourceOf(name), MIDDLE, MIDDLE, PICTURE_SIZE, { hue, saturation, brightness, gold }),
    1,
  ),
);

/** Shared pictures are dyed by the fish itself; whatever has been painted is dyed here. */
export function skinOf(name: string, dye: Dye): PictureName | Picture {
  const source = sourceOf(name);
  if (typeof source === 'string' || !isDyed(dye)) return source;
  return dyed(name, dye.hue, dye.saturation, dye.brightness, dye.gold);
}
