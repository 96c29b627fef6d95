// The warheads that a boss pays beside his gold: the rarest prize. They come up below his sum when that has been counted.
import { cutWan } from '#core/base/amounts';
import { cachedTable, getJsonByFileName } from '#core/base/tables';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { backOut } from '#engine/ease';
import { delay, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { face, floating, glow, moving, pill, text, wordsOf } from '#ui';
import type { CaughtFish } from '../sea/caught';

/** The field of each kind. */
const FIELD = [350, 90] as const;
/** Their middles, from that of the screen: they stand side by side below the sum. */
const BELOW_SUM = -261;
/** From one to the next, and how wide all may be together: many are smaller. */
const STEP = FIELD[0] + 18;
const MOST = 1104;
/** Size of a warhead. */
const PICTURE = 90;
/** In its field it stands at the left end, over its number. */
const SMALLER = 0.9;
const LEFT = -FIELD[0] / 2 + 54;
const NUMBER = { x: 6, y: -30 };
/** Where the middle of its name and its use is, and how much room they have. */
const WORDS = { x: 52, maxWidth: 214 };
/** How far these are from the middle between them. */
const LINES = 19;
const LOOK = { fill: 'rgba(60,10,60,.86)', line: '#ffd764', lineWidth: 3, radius: 24 };

export interface Won {
  readonly id: number;
  readonly count: number;
}

/** What each is worth on average. The same table tells it in the energy room. */
type Worths = Readonly<Record<number, { readonly proportion: number }>>;
const TABLE = 'bomb';
/** Has the table fetched, for who shows what they are worth while they rush past. */
export const loadWorths = () => getJsonByFileName<Worths>(TABLE);
/** What so many are worth together, once the table is there. */
export const worthOf = ({ id, count }: Won) => count * (cachedTable<Worths>(TABLE)?.[id]?.proportion ?? 0);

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

/** Says below its name what one of them wins when it is fired. */
async function tellWorth(name: Label, use: Label, id: number) {
  const worth = (await loadWorths())?.[id]?.proportion;
  if (!worth || !use.isValid) return;
  use.text = wordsOf('warhead_wins', [cutWan(worth)]);
  name.y = LINES;
}

/** A warhead, how many there are, what they are called, and what they are good for. */
function warhead({ id, count }: Won) {
  const picture = moving(pictureOf(id), floating(4, 1.6));
  const name = text(PackManager.getItemName(id), 34, { style: 'white', maxWidth: WORDS.maxWidth });
  const use = text('', 32, { style: 'gold', maxWidth: WORDS.maxWidth });
  void tellWorth(name, use, id);
  return new Node().add(
    pill(FIELD, LOOK),
    glow(PICTURE * 0.6, '255,190,90', 0.7).at(LEFT, 0),
    new Node().add(picture, numberOf(count).at(NUMBER.x, NUMBER.y)).at(LEFT, 0, { scale: SMALLER }),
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
