// The faces of the great ones, for small signs, on which nobody could make out a whole figure: head, hair and hat, without limbs.
import { statSync } from 'node:fs';
import { FACE, PUPPETS } from '../cast.mjs';
import { atRest, figureOf, palettesOf } from '../figures.mjs';
import { blank, boxOf, draw, save } from '../pixels.mjs';

/** Pixels for a unit of the game. */
const SHARP = 2;
/** What reaches so far that the face would become small. */
const LIMBS = /arm|leg|claw|tentacle|wing|tail|flipper|hammer|spear|propeller|lure|halo|hairBack/i;

export const jobs = async () => (await Promise.all(Object.keys(PUPPETS).map(palettesOf))).flat();

/** What hangs on the head; where body and head are one, on that. */
function faceOf({ layers, joints, ...figure }) {
  const names = layers.map(([name]) => name);
  const root = ['head', 'body', 'bowl', 'hull'].find((name) => names.includes(name));
  const hangs = (name) => name === root || (!!joints[name]?.[2] && hangs(joints[name][2]));
  return { ...figure, joints, layers: layers.filter(([name]) => hangs(name) && !LIMBS.test(name)) };
}

export async function bake({ figure: name, palette }, file) {
  const face = faceOf(await figureOf(name, palette));
  const size = FACE * SHARP;
  const [, , w, h] = boxOf(atRest(face, 0.5));
  const still = atRest(face, size / (Math.max(w, h) * 2 + 4));
  const [left, top, wide, high] = boxOf(still);
  const square = blank(size, size);
  draw(square, still, [left, top, wide, high], (size - wide) >> 1, (size - high) >> 1);
  await save(square, `${file}.webp`);
  return statSync(`${file}.webp`).size;
}
