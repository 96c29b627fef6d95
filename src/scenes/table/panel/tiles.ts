// A weapon is a tile: its picture, and in the dark foot one number, white for uses that are left, icy for a price in gems.

import { Node } from '../../../engine/node';
import { prefab } from '../../../engine/prefab';
import { face, group, icon, moving, pulse, row, text } from '../../../ui';
import { named } from '../../../ui/table';
import { BulletProgress } from '../skills/BulletProgress';
import { FOOT, footFace, TILE, type TileColour, tileFace, tileRim } from './art';
import { Veil } from './Veil';

/** What a finger has of it: the fields of neighbours meet. */
const FIELD = [70, 72] as const;
/** How large its picture is. */
export const PICTURE = 46;
/** Where the picture and the number stand. */
const [ABOVE, BELOW] = [FOOT / 2 - 1, (FOOT - TILE[1]) / 2 + 1];
const ROOM = TILE[0] - 8;

/** Anything in its place. */
export const inFoot = <T extends Node>(node: T) => node.at(0, BELOW);

/** Its ground can change its colour. */
export function tile(picture: Node, name: string, colour: TileColour = 'blue') {
  const ground = face(tileFace(colour));
  const node = group(FIELD, ground, picture.at(picture.x, picture.y + ABOVE));
  return { node: name ? named(node, name, { above: 54 }) : node, ground };
}

/** A bright rim that breathes. */
export const halo = (colour: string) => moving(face(tileRim(colour)), pulse(1.04)).place({ active: false });

/** How many uses are left, or what one costs. */
export function price() {
  const itemNum = text('', 20, { style: 'white', maxWidth: ROOM });
  const secondIcon = icon('gem', 15);
  const secondNum = text('', 18, { style: 'ice', maxWidth: 42 });
  for (const node of [itemNum, secondIcon, secondNum]) node.active = false;
  return { node: inFoot(new Node().add(itemNum, row(1, [secondIcon, secondNum]))), itemNum, secondIcon, secondNum };
}

/** Covers a tile that rests, and counts its seconds. */
export const coolDown = prefab(BulletProgress, () => {
  const progressBar = new Veil();
  const secondsLabel = text('', 32, { style: 'white' });
  return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
});

/** Covers a tile that is of no use here: the picture can still be seen. */
export function forbidden() {
  const foot = face(footFace()).at(0, (FOOT - TILE[1]) / 2);
  return new Node().add(new Veil(1, '#10294d', 0.62), foot, inFoot(icon('forbidden', 20)));
}

/** On a tile that the player's rank is too low for. */
export const locked = () => icon('padlock', 24).at(-20, 22);
