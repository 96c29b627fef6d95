// What a weapon wins at its end, with all the power that was left: the largest number in the sea. When it has been read, it flies into the
// sum of all that the weapon has won.
import { formatNum } from '#core/base/amounts';
import { backOut, sineIn } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Label } from '#engine/text/label';
import { EffectLayer } from '../effects/EffectLayer';
import { STYLES } from '../effects/gainLook';
import { zIndexLevel0 } from '../effects/heights';
import { insideFree } from '../sea/Spotlight';

/** Seconds in which it pops up. */
const POPS = 0.25;
/** Seconds for which it is read then. */
const READ = 0.9;
/** Seconds in which it flies into the sum. */
const FLIES = 0.35;
/** Its size when it meets the sum. */
const FITS = 0.4;

/** In groups of digits, like the sum that it flies into. */
export const blastWritten = (gold: number) => `+${formatNum(gold)}`;

/** Shows it there, or as near to that as nothing covers it. `lands`: it has come to `sum`. */
export function showBlast(gold: number, at: Readonly<Point>, sum: Node, lands: () => void) {
  const hub = sum.parent!;
  const label = new Label(blastWritten(gold), STYLES.largest);
  const { x, y } = insideFree(at, label.width / 2, label.height / 2);
  hub.put(label.at(x, y, { z: zIndexLevel0, scale: 0.3 }));
  // on its way it is no news any more, for which the sum would hide
  const leaves = call(() => hub.get(EffectLayer)!.effectNode3.adopt(label));
  const flies = parallel(moveTo(FLIES, sum.x, sum.y, sineIn), scaleTo(FLIES, FITS, FITS, sineIn));
  label.run(sequence(scaleTo(POPS, 1, 1, backOut), delay(READ), leaves, flies, call(lands), leave()));
  return label;
}
