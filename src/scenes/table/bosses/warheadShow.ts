// The warheads that a boss pays beside his gold: the rarest prize. They stand at both sides of the words for his sum.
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
const FIELD = [330, 104] as const;
/** Their middles, so far aside and up from that of the screen: one stands beside the title, others follow on both sides in turn. */
const ASIDE = 357;
const BESIDE_TITLE = -40;
/** From one to the next above it. */
const STEP = 116;
/** Size of a warhead: it reaches over its field. */
const PICTURE = 90;
/** It stands over the left end of that. */
const LEFT = -FIELD[0] / 2 + PICTURE * 0.4;
/** Where the middle of its number and its name is, and how much room they have. */
const WORDS = { x: 36, maxWidth: 226 };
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

/** Says what one of them wins when it is fired: the same table tells it in the energy room. */
async function tellWorth(label: Label, id: number) {
  const worth = (await getJsonByFileName<Worths>('bomb'))?.[id]?.proportion;
  if (worth && label.isValid) label.text = wordsOf('warhead_wins', [cutWan(worth)]);
}

/** A warhead, how many there are, what they are called, and what they are good for. */
function warhead({ id, count }: Won) {
  const picture = moving(pictureOf(id), floating(4, 1.6));
  const many = numberOf(count);
  const name = text(PackManager.getItemName(id), 24, { style: 'white', maxWidth: WORDS.maxWidth });
  const use = text('', 24, { style: 'gold', maxWidth: WORDS.maxWidth });
  void tellWorth(use, id);
  return new Node().add(
    pill(FIELD, LOOK),
    glow(PICTURE * 0.6, '255,190,90', 0.7).at(LEFT, 0),
    picture.at(LEFT, -2),
    many.at(WORDS.x, 28),
    name.at(WORDS.x, -6),
    use.at(WORDS.x, -33),
  );
}

/** Both sides have the same middle: a single one stands between the heights of two. */
function placeOf(i: number, of: number) {
  const isLeft = i % 2;
  const here = Math.ceil((of - isLeft) / 2);
  const rows = Math.ceil(of / 2);
  const row = Math.floor(i / 2) + (rows - here) / 2;
  return { x: isLeft ? -ASIDE : ASIDE, y: BESIDE_TITLE + row * STEP };
}

/** Where the picture of each of them is. */
export function warheadPlace(i: number, of: number) {
  const { x, y } = placeOf(i, of);
  return { x: x + LEFT, y };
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
