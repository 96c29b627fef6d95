// The pictures of fish by the names that config/looks.ts gives them.

import flag from '@lobehub/fluent-emoji-3d/assets/1f3f4-200d-2620-fe0f.webp';
import otter from '@lobehub/fluent-emoji-3d/assets/1f9a6.webp';
import merman from '@lobehub/fluent-emoji-3d/assets/1f9dc-200d-2642-fe0f.webp';
import penguin from '@lobehub/fluent-emoji-3d/assets/1f427.webp';
import frog from '@lobehub/fluent-emoji-3d/assets/1f438.webp';
import ship from '@lobehub/fluent-emoji-3d/assets/26f5.webp';
import type { Picture } from '../../../src/engine/picture';
import { type CharacterName, characterOf, PICTURE_SIZE, PICTURES, type PictureName } from '../../../src/ui';
import { collage, stamp } from '../../../src/ui/collage';
import { type Draw, fillCircle, once, radialGradient } from '../../../src/ui/paint';

const MARGIN = 48;
const MIDDLE = PICTURE_SIZE / 2;

/** Animals that only the sea needs. They can be used like the shared pictures. */
const ANIMALS: Readonly<Record<string, string>> = { penguin, frog, otter };

/** Characters under the name of what they are here. */
const FACES: Readonly<Record<string, CharacterName>> = { sharkFace: 'shark', crabFace: 'crab', whaleFace: 'whale' };

/** There are pictures of that name, too, but here the characters are meant. */
const PERSONS: Readonly<Record<string, true>> = { mermaid: true, unicorn: true, goblin: true };

const PAINTED = {
  /** A ring of gold and light that carries a small fish. */
  fishCircle(ctx) {
    const colours = ['rgba(150,240,255,.12)', 'rgba(90,210,255,.3)', 'rgba(40,140,255,.62)'];
    fillCircle(ctx, MIDDLE, MIDDLE, 112, radialGradient(ctx, MIDDLE, MIDDLE, 20, 112, ...colours));
    for (const [colour, width] of [
      ['#5a2a00', 22],
      ['#ffc23d', 15],
      ['#fff3b0', 5],
    ] as const) {
      ctx.strokeStyle = colour;
      ctx.lineWidth = width;
      ctx.beginPath();
      ctx.arc(MIDDLE, MIDDLE, 112, 0, Math.PI * 2);
      ctx.stroke();
    }
    for (let i = 0; i < 6; i++) {
      const [x, y] = [Math.cos((i / 6) * Math.PI * 2) * 112, Math.sin((i / 6) * Math.PI * 2) * 112];
      stamp(ctx, 'star', MIDDLE + x, MIDDLE + y, 44);
    }
  },
  seaGod(ctx) {
    stamp(ctx, merman, MIDDLE, MIDDLE, PICTURE_SIZE, { hue: 20, saturation: 1.2 });
    stamp(ctx, 'crown', 126, 6, 74, { turn: 3 });
    for (const [x, y, size] of [
      [30, 214, 60],
      [222, 226, 50],
    ] as const)
      stamp(ctx, 'coral', x, y, size, { hue: 200 });
  },
  pirateShip(ctx) {
    stamp(ctx, ship, MIDDLE, MIDDLE, PICTURE_SIZE, { hue: 330, saturation: 0.9, brightness: 0.72 });
    stamp(ctx, flag, 152, 104, 84, { turn: -4 });
    stamp(ctx, flag, 96, 20, 52, { turn: 5 });
  },
  twoDragons(ctx) {
    stamp(ctx, 'dragonHead', 190, 132, 176, { hue: 70, saturation: 1.2, facing: -1 });
    stamp(ctx, 'dragonHead', 72, 124, 176, { hue: 215, saturation: 1.2 });
    stamp(ctx, 'crown', 130, 44, 64);
  },
} satisfies Record<string, Draw>;

const painted = once((name: keyof typeof PAINTED) => collage(PICTURE_SIZE, PICTURE_SIZE, MARGIN, PAINTED[name], 1.5));

const pictureOf = (name: string) =>
  name in PAINTED ? painted(name as keyof typeof PAINTED) : characterOf(FACES[name] ?? (name as CharacterName));

/** A painted picture in other colours. */
const dyed = once((name: string, hue: number, saturation: number, brightness: number) =>
  collage(
    PICTURE_SIZE,
    PICTURE_SIZE,
    MARGIN,
    (ctx) => stamp(ctx, pictureOf(name), MIDDLE, MIDDLE, PICTURE_SIZE, { hue, saturation, brightness }),
    1,
  ),
);

/** Shared pictures are dyed by the fish itself; whatever has been painted is dyed here. */
export function skinOf(name: string, hue: number, saturation: number, brightness: number): PictureName | Picture {
  if (name in PICTURES && !(name in PERSONS)) return name as PictureName;
  if (name in ANIMALS) return ANIMALS[name] as PictureName; // any picture's address will do
  return hue || saturation !== 1 || brightness !== 1 ? dyed(name, hue, saturation, brightness) : pictureOf(name);
}
