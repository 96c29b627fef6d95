// The warheads that a boss pays beside his gold: the rarest prize. They stand in a row between him and his sum.
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { backOut } from '#engine/ease';
import { delay, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { face, floating, glow, moving, pill, text, wordsOf } from '#ui';
import type { CaughtFish } from '../sea/caught';

/** The field of each kind, and how far it is from one to the next. */
const FIELD = [292, 80] as const;
const STEP = 322;
/** The row is as wide as this at most: the narrowest screen shows all of it. */
const MOST = 1080;
/** Size of a warhead: it reaches over its field. */
const PICTURE = 90;
/** Where the middle of its number and its name is, and how much room they have. */
const WORDS = { x: 40, maxWidth: 186 };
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
  const many = text(`×${count}`, 36, { style: 'bigWin' });
  const name = text(PackManager.getItemName(id), 22, { style: 'white', maxWidth: WORDS.maxWidth });
  const left = -FIELD[0] / 2 + PICTURE * 0.4;
  return new Node().add(
    pill(FIELD, LOOK),
    glow(PICTURE * 0.6, '255,190,90', 0.7).at(left, 0),
    picture.at(left, -2),
    many.at(WORDS.x, 15),
    name.at(WORDS.x, -18),
  );
}

/** The scale of so many in a row. */
const scaleOf = (kinds: number) => Math.min(1, MOST / (kinds * STEP));

/** How far to the right of the middle each of them stands. */
export const asideOf = (i: number, kinds: number) => (i - (kinds - 1) / 2) * STEP * scaleOf(kinds);

/** One pops up after the other. */
export const warheadRow = (won: readonly Won[]) =>
  new Node().add(
    ...won.map((one, i) => {
      const node = warhead(one).at(asideOf(i, won.length), 0, { scale: 0 });
      const size = scaleOf(won.length);
      node.run(sequence(delay(0.5 + i * 0.25), scaleTo(0.3, size, size, backOut)));
      return node;
    }),
  );
