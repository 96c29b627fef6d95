// The warheads that a boss pays beside his gold: the rarest prize. They stand at both sides of him, above his sum.
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { backOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { delay, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { face, floating, glow, moving, pill, text, wordsOf } from '#ui';
import type { CaughtFish } from '../sea/caught';

/** The field of each kind. */
const FIELD = [276, 104] as const;
/** From the middle of the screen to those at one side, how high they stand, and how far above each other. */
const PLACES = { aside: 376, high: 104, apart: 122 };
/** Size of a warhead: it reaches over its field. */
const PICTURE = 112;
/** Where the middle of its number and its name is, and how much room they have. */
const WORDS = { x: 42, maxWidth: 168 };
const LOOK = { fill: 'rgba(60,10,60,.86)', line: '#ffd764', lineWidth: 3, radius: 24 };

export interface Won {
  readonly id: number;
  readonly count: number;
}

/** Those that a catch brings for its prize game. */
export const warheadsIn = ({ fishStateItem }: CaughtFish): Won[] =>
  fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);

/** What the neighbours read of them, if there are any. */
export function warheadWords(won: readonly Won[]) {
  const count = won.reduce((sum, one) => sum + one.count, 0);
  return count ? wordsOf('warheads_won', [count]) : undefined;
}

/** A warhead, how many there are, and what they are called. */
function warhead({ id, count }: Won) {
  const picture = moving(face(PackManager.loadPropSpriteFrame(id), [PICTURE, PICTURE]), floating(4, 1.6));
  const many = text(`×${count}`, 46, { style: 'bigWin' });
  const name = text(PackManager.getItemName(id), 24, { style: 'white', maxWidth: WORDS.maxWidth });
  const left = -FIELD[0] / 2 + PICTURE * 0.4;
  return new Node().add(
    pill(FIELD, LOOK),
    glow(PICTURE * 0.6, '255,190,90', 0.7).at(left, 0),
    picture.at(left, -2),
    many.at(WORDS.x, 20),
    name.at(WORDS.x, -24),
  );
}

/** Where each of them stands, from the middle of the screen: right and left of him in turn. */
export function placeOf(i: number, kinds: number): Point {
  const rows = Math.ceil(kinds / 2);
  const { aside, high, apart } = PLACES;
  return { x: i % 2 ? -aside : aside, y: high + ((rows - 1) / 2 - Math.floor(i / 2)) * apart };
}

/** One pops up after the other. */
export const warheadsBeside = (won: readonly Won[]) =>
  new Node().add(
    ...won.map((one, i) => {
      const { x, y } = placeOf(i, won.length);
      const node = warhead(one).at(x, y, { scale: 0 });
      node.run(sequence(delay(0.5 + i * 0.25), scaleTo(0.3, 1, 1, backOut)));
      return node;
    }),
  );
