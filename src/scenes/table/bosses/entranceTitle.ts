// Who makes an entrance without a banner: his name, and above it he himself, so that neither covers the other.
import { later, moving, popIn, text, wordsOf } from '../../../ui';
import { fishPortrait } from '../resources/game/table/fishArt';
import { fishName } from '../sea/fishName';

/** Heights of both from the middle of the sea: below the bars at its upper edge, and above the tray of skills. */
const [NAME, FIGURE] = [-142, 74];
const FIELD = [520, 350] as const;

/** It appears a moment later than the boss. */
export function entranceTitle(type: number) {
  const words = text('', 62, { style: 'banner', maxWidth: 760 }).at(0, NAME);
  words.text = wordsOf('boss_coming', [fishName(type)]);
  return moving(words, later(0.55, popIn()), { loop: false });
}

export const entranceFigure = (type: number) => fishPortrait(type, FIELD)!.at(0, FIGURE);
