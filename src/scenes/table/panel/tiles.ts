// The tiles of the bar: a picture, and below it one number, white for uses that are left, light blue for a price in
// diamonds.

import { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import { delay, fadeTo, sequence } from '../../../engine/motion';
import { Node } from '../../../engine/node';
import { prefab } from '../../../engine/prefab';
import { face, group, icon, moving, pulse, row, text } from '../../../ui';
import { named } from '../../../ui/table';
import { BulletProgress } from '../skills/BulletProgress';
import { FOOT, footFace, TILE, type TileColour, tileFace, tileRim } from './art';
import { Veil } from './Veil';

/** Size of the area that reacts to a finger, without gaps between neighbours. */
const FIELD = [70, 72] as const;
/** Size of the picture. */
export const PICTURE = 46;
/** Heights of the picture and of the number. */
const [ABOVE, BELOW] = [FOOT / 2 - 1, (FOOT - TILE[1]) / 2 + 1];
const ROOM = TILE[0] - 8;

/** Moves a node to the place of the number. */
export const inFoot = <T extends Node>(node: T) => node.at(0, BELOW);

/** Seconds for which tiles show their names at first. */
const AT_FIRST = 6;

/** The name across a tile, which leaves the picture after a while; neighbours have no room for longer ones beside them. */
class TileName extends Component {
  override onLoad() {
    bus.on('SHOW_NAMES', this.show, this);
  }

  /** Also when the row unfolds. */
  override onEnable() {
    this.show();
  }

  private show() {
    this.node.stop();
    this.node.opacity = 255;
    this.node.run(sequence(delay(AT_FIRST), fadeTo(0.4, 0)));
  }
}

/** A tile with its picture and name. `ground` is returned, too, so that its colour can be changed. */
export function tile(picture: Node, name: string, colour: TileColour = 'blue') {
  const ground = face(tileFace(colour));
  const node = group(FIELD, ground, picture.at(picture.x, picture.y + ABOVE));
  if (!name) return { node, ground };
  // of two neighbours with long names, one explodes
  const y = TILE[1] / 2 - (colour === 'orange' ? 28 : 10);
  const words = text(name, 18, { style: 'white' }).at(0, y, { z: 1 });
  words.addComponent(new TileName());
  return { node: named(node.add(words), name, { above: 54 }), ground };
}

/** A bright rim that pulses. */
export const halo = (colour: string) => moving(face(tileRim(colour)), pulse(1.04)).place({ active: false });

/** The number on a tile: how many uses are left, or what one costs. */
export function price() {
  const itemNum = text('', 20, { style: 'white', maxWidth: ROOM });
  const secondIcon = icon('gem', 15);
  const secondNum = text('', 18, { style: 'ice', maxWidth: 42 });
  for (const node of [itemNum, secondIcon, secondNum]) node.active = false;
  return { node: inFoot(new Node().add(itemNum, row(1, [secondIcon, secondNum]))), itemNum, secondIcon, secondNum };
}

/** The cover during a cool-down, with the seconds left. */
export const coolDown = prefab(BulletProgress, () => {
  const progressBar = new Veil();
  const secondsLabel = text('', 32, { style: 'white' });
  return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
});

/** Covers a tile that can't be used in this room. The picture stays visible. */
export function forbidden() {
  const foot = face(footFace()).at(0, (FOOT - TILE[1]) / 2);
  return new Node().add(new Veil(1, '#10294d', 0.62), foot, inFoot(icon('forbidden', 20)));
}

/** The padlock on a tile for which the player's VIP level is too low. */
export const locked = () => icon('padlock', 24).at(-20, 22);
