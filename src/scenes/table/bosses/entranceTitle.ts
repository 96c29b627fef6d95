// Who makes an entrance without a banner: his name and what he pays, and above them he himself.
import { column, later, moving, popIn, text, wordsOf } from '#ui';
import { fishPortrait } from '../resources/game/table/fishArt';
import { fishName, fishWins } from '../sea/fishName';

/** Height of his words from the middle of the sea: above the tray of skills. */
const WORDS_Y = -126;
/** Height of the figure: below the bars at the upper edge. */
const FIGURE_Y = 88;
/** The figure is as large as fits into this field. */
const FIGURE_FIELD = [520, 320] as const;

/** It appears a moment later than the boss. */
export function entranceTitle(type: number) {
  const name = text(wordsOf('boss_coming', [fishName(type)]), 62, { style: 'banner', maxWidth: 760 });
  const title = column(14, [name, text(fishWins(type), 34, { style: 'gold', maxWidth: 760 })]);
  return moving(title.at(0, WORDS_Y), later(0.55, popIn()), { loop: false });
}

export const entranceFigure = (type: number) => fishPortrait(type, FIGURE_FIELD)!.at(0, FIGURE_Y);
