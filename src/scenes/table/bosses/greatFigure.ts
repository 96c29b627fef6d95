// The figure above the sum that a boss has paid.

import { LOOKS } from '#core/fish/looks';
import { Node } from '#engine/node';
import { isSerpent, serpent } from '#ui/table';
import { fishBust } from '../resources/game/table/fishArt';

/** Serpents whose large faces say more than their whole bodies would in that place, and how large they are. By type. */
const FACES: Readonly<Record<number, number>> = {
  17: 390, // the dragon king
  802: 410, // the two-headed dragon
  803: 300, // the snake king
};
const USUAL = 300;
/** Size of any other serpent, which is seen whole, and how far left its place is: its tail is longer than its neck. */
const WHOLE = { size: 215, aside: 64 };

export const greatFigure = (type: number) => new Node().add(figureOf(type).at(0, 116));

function figureOf(type: number) {
  const { skin } = LOOKS[type]!;
  if (FACES[type] || !isSerpent(skin)) return fishBust(type, FACES[type] ?? USUAL)!;
  return new Node().add(serpent(skin, WHOLE.size).at(-WHOLE.aside, 0));
}
