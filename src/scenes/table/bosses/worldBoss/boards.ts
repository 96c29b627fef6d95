// Builds the small banners about world bosses, with the boss's figure on the left and a text beside it.

import { Node } from '#engine/node';
import { group, pill, text } from '#ui';
import { fishArt } from '../../resources/game/table/fishArt';
import { fishName } from '../../sea/fishName';
import { pirateShip, seaGod } from './species';

/** The world bosses in the order of their icons, cards and banners. */
export const GUESTS = [seaGod.type, pirateShip.type] as const;

/** Size of a banner. */
const SIZE = [600, 150] as const;

export function board(type: number, words: string, [fill, line]: readonly [fill: string, line: string]) {
  const name = text('', 46, { style: 'banner', maxWidth: 350 }).at(88, 24);
  name.text = fishName(type);
  const ground = pill(SIZE, { fill, line, lineWidth: 4, radius: 30 });
  const says = text(words, 24, { style: 'gold', maxWidth: 350 }).at(88, -34);
  return new Node().add(group(SIZE, ground, fishArt(type, 210)!.at(-194, 14), name, says));
}
