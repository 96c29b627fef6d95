// The warheads that a boss pays beside his gold: the rarest prize. They come up below his sum when that has been counted.
import { cutWan } from '#core/base/amounts';
import { getJsonByFileName } from '#core/base/tables';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { backOut } from '#engine/ease';
import { delay, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { face, floating, glow, moving, pill, text, wordsOf } from '#ui';
import type { CaughtFish } from '../sea/caught';

/** The field of each kind. */
const FIELD = [380, 78] as const;
/** Their middles, from that of the screen: they stand side by side below the sum. */
const BELOW_SUM = -273;
/** From one to the next, and how wide all may be together: many are smaller. */
const STEP = FIELD[0] + 22;
const MOST = 1080;
/** Size of a warhead. */
const PICTURE = 90;
/** In its field it is smaller, and stands at the left end. */
const SMALLER = 0.8;
const LEFT = -FIELD[0] / 2 + PICTURE * 0.5;
/** Where the middle of its number and its name is, and how much room they have. */
const WORDS = { x: 37, maxWidth: 280 };
/** How far its name and its use are from the middle between them. */
const LINES = 16;
const LOOK = { fill: 'rgba(60,10,60,.86)', line: '#ffd764', lineWidth: 3, radius: 24 };

/** What each is worth on average. */
type Worths = Readonly<Record<number, { readonly proportion: number }>>;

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

/** A warhead, as large as it is shown to its winner everywhere. */
export const pictureOf = (id: number) => face(PackManager.loadPropSpriteFrame(id), [PICTURE, PICTURE]);
export const numberOf = (count: number) => text(`×${count}`, 40, { style: 'bigWin' });

/** Says below its name what one of them wins when it is fired: the same table tells it in the energy room. */
async function tellWorth(name: Label, use: Label, id: number) {
  const worth = (await getJsonByFileName<Worths>('bomb'))?.[id]?.proportion;
  if (!worth || !use.isValid) return;
  use.text = wordsOf('warhead_wins', [cutWan(worth)]);
  name.y = LINES;
}

/** A warhead, how many there are, what they are called, and what they are good for. */
function warhead({ id, count }: Won) {
  const picture = moving(pictureOf(id), floating(4, 1.6));
  const name = text(`×${count} ${PackManager.getItemName(id)}`, 30, { style: 'white', maxWidth: WORDS.maxWidth });
  const use = text('', 26, { style: 'gold', maxWidth: WORDS.maxWidth });
  void tellWorth(name, use, id);
  return new Node().add(
    pill(FIELD, LOOK),
    glow(PICTURE * 0.6, '255,190,90', 0.7).at(LEFT, 0),
    new Node().add(picture).at(LEFT, 0, { scale: SMALLER }),
    name.at(WORDS.x, 0),
    use.at(WORDS.x, -LINES),
  );
}

const sizeOf = (of: number) => Math.min(1, MOST / (of * STEP));

/** Where the middle of each of them is, or of a part of it that stands so far aside. */
const placeOf = (i: number, of: number, aside = 0) => ({
  x: ((i - (of - 1) / 2) * STEP + aside) * sizeOf(of),
  y: BELOW_SUM,
});

/** Where the picture of each of them is. */
export const warheadPlace = (i: number, of: number) => placeOf(i, of, LEFT);

/** One pops up after the other. */
export const warheadsBelow = (won: readonly Won[]) =>
  new Node().add(
    ...won.map((one, i) => {
      const { x, y } = placeOf(i, won.length);
      const node = warhead(one).at(x, y, { scale: 0 });
      node.run(sequence(delay(0.2 + i * 0.2), scaleTo(0.3, sizeOf(won.length), sizeOf(won.length), backOut)));
      return node;
    }),
  );
