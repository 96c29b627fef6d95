// The tiles of the bar: a picture, and below it one number, white for uses that are left, light blue for a price in
// diamonds.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { face, group, icon, moving, pulse, text } from '#ui';
import { named } from '#ui/table';
import { BulletProgress } from '../skills/BulletProgress';
import { FOOT, footFace, TILE, type TileColour, tileFace, tileRim } from './art';
import { Veil } from './Veil';

/** Size of the area that reacts to a finger, without gaps between neighbours. */
const FIELD = [70, 72] as const;
/** Size of the picture. */
export const PICTURE = 46;
/** y of the picture, from the middle of the tile. */
const PICTURE_Y = 10;
/** y of the number. */
const NUMBER_Y = (FOOT - TILE[1]) / 2 + 1;
/** The width that a number may take. */
const NUMBER_WIDTH = TILE[0] - 8;

/** Moves a node to the place of the number. */
export const inFoot = <T extends Node>(node: T) => node.at(0, NUMBER_Y);

/** A ground for what stands there. */
const footGround = (colour?: string) => face(footFace(colour)).at(0, (FOOT - TILE[1]) / 2 - NUMBER_Y);

/** A tile with its picture and name. `ground` is returned, too, so that its colour can be changed. */
export function tile(picture: Node, name: string, colour: TileColour = 'blue') {
  const ground = face(tileFace(colour));
  const node = group(FIELD, ground, picture.at(picture.x, picture.y + PICTURE_Y));
  return { node: name ? named(node, name, { above: 54 }) : node, ground };
}

/** A bright rim that pulses. */
export const halo = (colour: string) => moving(face(tileRim(colour)), pulse(1.04)).place({ active: false });

/** The number on a tile: how many uses are left, or what one costs. */
export function price() {
  const itemNum = text('', 20, { style: 'white', maxWidth: NUMBER_WIDTH });
  const secondIcon = icon('gem', 20).at(19, FOOT / 2 + 5);
  const secondNum = text('', 20, { style: 'ice', maxWidth: NUMBER_WIDTH });
  const tooDear = footGround('#b3231c');
  for (const node of [itemNum, secondIcon, secondNum, tooDear]) node.active = false;
  const node = inFoot(new Node().add(tooDear, itemNum, secondNum, secondIcon));
  return { node, itemNum, secondIcon, secondNum, tooDear };
}

/** The cover during a cool-down, with the seconds left. */
export const coolDown = prefab(BulletProgress, () => {
  const progressBar = new Veil();
  const secondsLabel = text('', 32, { style: 'white' });
  return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
});

/** Covers a tile that can't be used in this room. The picture stays visible. */
export function forbidden() {
  const foot = inFoot(new Node().add(footGround(), icon('forbidden', 20)));
  return new Node().add(new Veil(1, '#10294d', 0.62, '#9db4cd'), foot);
}

/** The padlock on a tile for which the player's VIP level is too low. */
export const locked = () => icon('padlock', 24).at(-20, 22);
