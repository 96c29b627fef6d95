// The faces of the great ones, for small signs, on which nobody could make out a whole figure: head, hair and hat, without limbs.
import { FACE, PUPPETS } from '../cast.mjs';
import { figureOf, inSquare, palettesOf } from '../figures.mjs';
import { save } from '../pixels.mjs';

/** Pixels for a unit of the game. */
const SHARP = 2;
/** What reaches so far that the face would become small. */
const LIMBS = /arm|leg|claw|tentacle|wing|tail|flipper|hammer|spear|propeller|lure|halo|hairBack|mane|feelers/i;

export const jobs = () => palettesOf(Object.keys(PUPPETS));

/** What hangs on the head; where body and head are one, on that. */
function faceOf({ layers, joints, ...figure }) {
  const names = layers.map(([name]) => name);
  const root = ['head', 'body', 'bowl', 'hull'].find((name) => names.includes(name));
  const hangs = (name) => name === root || (!!joints[name]?.[2] && hangs(joints[name][2]));
  return { ...figure, joints, layers: layers.filter(([name]) => hangs(name) && !LIMBS.test(name)) };
}

export const bake = async ({ figure, palette }, file) =>
  save(inSquare(faceOf(await figureOf(figure, palette)), FACE * SHARP), `${file}.webp`);
