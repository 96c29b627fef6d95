// The figure above the sum that a boss has paid.

import { LOOKS } from '#core/fish/looks';
import { Node } from '#engine/node';
import { isSerpent, isTwoHeaded, serpent } from '#ui/table';
import { fishBust } from '../resources/game/table/fishArt';

/** Its width. */
export const USUAL = 300;
/** Serpents are seen whole: a head alone would look cut off. Their tails are longer than their necks, so they lie further left. */
const SERPENT = { size: 270, aside: 80, down: 24 };
/** One head rises, the other one hangs down to the title. */
const TWO_HEADED = { size: 232, aside: 68, down: -8 };

/** It stands on its middle, so that it can turn there. */
export const greatFigure = (type: number) => new Node().add(figureOf(type)).at(0, 116);

function figureOf(type: number) {
  const { skin } = LOOKS[type]!;
  if (!isSerpent(skin)) return fishBust(type, USUAL)!;
  const { size, aside, down } = isTwoHeaded(skin) ? TWO_HEADED : SERPENT;
  return new Node().add(serpent(skin, size).at(-aside, -down));
}
