// The figure above the sum that a boss has paid.

import { LOOKS } from '#core/fish/looks';
import { type Item, Node } from '#engine/node';
import { livingIn } from '#ui';
import { edgesOf, isPuppet, isSerpent, isTwoHeaded, serpent } from '#ui/table';
import { fishArt } from '../resources/game/table/fishArt';

/** Its width. */
export const USUAL = 300;
/** Serpents are seen whole: a head alone would look cut off. Their tails are longer than their necks, so they lie further left. */
const SERPENT = { size: 315, aside: 93, down: 4 };
/** Stretched out, one with two heads would be small, and they would be far aside: it lies as it has curled up in the sea. */
const TWO_HEADED = { size: 265, aside: 0, down: 6 };
/** Seconds after which it has. */
const CURLED_UP = 1;

/** The middle of most. */
const MIDDLE = 116;
/** Between these heights it is whole: the title stands below it, and the picture ends above. */
const FREE = { low: -16, high: 285 };

/** Who has toppled over reaches higher than he stood: so he is so much smaller. */
const TOPPLED = 0.92;

/** It stands on its middle, so that it can turn there, and against the rays of the sum. */
export function greatFigure(type: number) {
  const figure = standing(type);
  livingIn(figure, (it) => void (it.lit = 1));
  return figure;
}

function standing(type: number) {
  const { skin } = LOOKS[type]!;
  const onMiddle = (figure: Item, y = MIDDLE) => new Node().add(figure).at(0, y);
  if (isSerpent(skin)) {
    const { size, aside, down } = isTwoHeaded(skin) ? TWO_HEADED : SERPENT;
    const figure = serpent(skin, size);
    figure.wake(); // or it would be missing in the first frame
    if (isTwoHeaded(skin)) {
      figure.writhe();
      figure.swim(CURLED_UP);
      figure.triumph(); // it laughs about that by now
    }
    return onMiddle(figure.at(-aside, -down));
  }
  if (!isPuppet(skin)) return onMiddle(fishArt(type, USUAL)!);
  const [, , low, high] = edgesOf(skin);
  const size = Math.min(USUAL, (FREE.high - FREE.low) / (high - low));
  return onMiddle(fishArt(type, size)!, Math.max(MIDDLE, FREE.low - low * size));
}

/** One that is glad of what it has paid. */
export function gladFigure(type: number) {
  const figure = greatFigure(type);
  livingIn(figure, (it) => it.triumph?.());
  return figure;
}

/** One that has been beaten: proud, it would seem to have won. */
export function beatenFigure(type: number) {
  const figure = greatFigure(type);
  livingIn(figure, (it) => it.writhe?.());
  return figure.place({ scale: TOPPLED });
}
