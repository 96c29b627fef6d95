// What stands in the seas: modelled pictures, pale enough to be dyed as each sea wants them.
import { canvasByCard, isRehearsal } from '#engine/painting';
import { pictureFrom } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import { HEIGHT } from '#engine/stage';
import PLACES from '../cast/seas/places.json';
import { hasArrived, stamp } from '../collage';
import { byName } from '../figures/sheets';
import { type Ctx, type Fill, radialGradient, wash } from '../paint';
import type { Standing } from './landscapes';
import { Plant } from './plants';
import { SEA_HEIGHT, SEA_WIDTH } from './water';

export type Thing = keyof typeof PLACES;

/** The addresses of the pictures. */
const STANDING = byName(
  import.meta.glob<string>('../cast/seas/*.webp', { eager: true, import: 'default' }),
) as Readonly<Record<Thing, string>>;

/** How far plants move, as a part of their height. */
const SWAY: { [what in Thing]?: number } = {
  kelp: 0.12,
  anemone: 0.05,
  lamps: 0.05,
  fan: 0.03,
  fireFan: 0.03,
  iceAnemone: 0.05,
  fern: 0.05,
  papyrus: 0.06,
  vines: 0.05,
};

/** They come down from the surface. */
const HANGING = new Set<Thing>(['iceHang', 'vines', 'greatRoots']);

/** They cast no shadow on the ground: they are the ground. */
const GROUND = new Set<Thing>(['bank', 'dunes', 'snowField', 'mossField', 'lavaField', 'lavaBank', 'lavaStream']);

/** Where its picture lies from its foot, in units: left, top, width, height. */
function frameOf([what, , , size]: Standing) {
  const [wide, high, footX, footY] = PLACES[what] as [number, number, number, number];
  const by = Math.abs(size);
  const top = HANGING.has(what) ? 0 : footY - high;
  return [-footX * by, top * by, wide * by, high * by] as const;
}

/** Where its foot is in the painting. */
const placeOf = ([what, x, foot]: Standing) =>
  [SEA_WIDTH / 2 + x, HANGING.has(what) ? -foot : SEA_HEIGHT - foot] as const;

/** Behind so much water no dye is seen any more. */
const COLOURLESS = 0.65;

/** Draws it, dyed and veiled; `veilOf` gives the colours of the water for a drawing whose upper edge lies so far below the surface. */
export function paintThing(ctx: Ctx, it: Standing, veilOf: (ctx: Ctx, top: number) => Fill, dyeOfAll?: string) {
  const [what, , , size, dye, veil = 0] = it;
  const [left, top, wide, high] = frameOf(it);
  const [x, y] = placeOf(it);
  const draw = (on: Ctx) => stamp(on, STANDING[what], wide / 2, high / 2, wide);
  if (isRehearsal(ctx)) return draw(ctx);
  if (!hasArrived(STANDING[what])) return; // without its picture, its dye would be a box
  const dyes = veil < COLOURLESS ? [dye, dyeOfAll].filter((one) => one !== undefined) : [];
  const colour = (on: Ctx) => {
    draw(on);
    on.globalCompositeOperation = 'multiply';
    for (const one of dyes) wash(on, [0, 0, wide, high], one);
    on.globalCompositeOperation = dyes.length ? 'source-over' : 'source-atop';
    on.globalAlpha = veil;
    if (veil) wash(on, [0, 0, wide, high], veilOf(on, y + top));
    on.globalAlpha = 1;
    on.globalCompositeOperation = 'destination-in'; // dyes fill what is empty, too
    if (dyes.length) draw(on);
  };
  const sharpness = Math.abs(ctx.getTransform().a) / Math.max(1, Math.abs(size)); // its picture has no more
  const done = canvasByCard(wide, high, sharpness, colour);
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(Math.sign(size), 1);
  ctx.drawImage(done, left, top, wide, high);
  ctx.restore();
}

/** Its soft shadow on the ground, in the water's own dark. */
export function paintShadow(ctx: Ctx, it: Standing, dark: string) {
  const [what, , , size, , veil = 0] = it;
  if (GROUND.has(what) || HANGING.has(what)) return;
  const by = Math.abs(size);
  const [x, y] = placeOf(it);
  ctx.save();
  ctx.translate(x, y - 3 * by);
  ctx.scale(Math.min(PLACES[what][0]! * 0.42, 150) * by, Math.max(5, 13 * by));
  ctx.globalAlpha = 1 - veil;
  wash(ctx, [-1, -1, 2, 2], radialGradient(ctx, 0, 0, 0, 1, `${dark}80`, `${dark}56`, `${dark}00`));
  ctx.restore();
}

/** Its picture in its own pale colours. */
export const thingFace = (what: Thing) => pictureFrom(STANDING[what], PLACES[what][0]!, PLACES[what][1]!);

/** The same as a node, for the middle of a sea. */
export function thing([what, x, foot, size]: Standing) {
  const [wide, high, footX, footY] = PLACES[what] as [number, number, number, number];
  const picture = thingFace(what);
  const sway = SWAY[what];
  const hangs = HANGING.has(what);
  const by = Math.abs(size);
  const node = sway ? new Plant(picture, wide * by, sway, hangs) : new Sprite(picture, [wide * by, high * by]);
  node.setAnchor(0.5, hangs ? 1 : 0);
  const y = hangs ? HEIGHT / 2 + foot : foot - footY * by - HEIGHT / 2;
  return node.at(x + (wide / 2 - footX) * size, y, { scale: [Math.sign(size), 1] });
}
