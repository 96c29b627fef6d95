// The figure and the title above the sum that a boss has paid.
import { Node } from '#engine/node';
import { text } from '#ui';
import { fishBust } from '../resources/game/table/fishArt';

/** Titles of certain bosses, by type. All others have the usual one. */
const TITLES: Readonly<Record<number, string>> = {
  17: 'bigWin_rich',
  25: 'bigWin_excellent',
  26: 'bigWin_excellent',
  29: 'worldBoss_beaten',
  80: 'worldBoss_beaten',
};

/** Of dragons only the face is shown, which has to be larger. */
const SIZES: Readonly<Record<number, number>> = { 17: 390, 802: 410 };

export const greatFigure = (type: number) =>
  new Node().add(
    fishBust(type, SIZES[type] ?? 300)!.at(0, 116),
    text(TITLES[type] ?? 'bigWin_super', 60, { style: 'banner', maxWidth: 620 }).at(0, -48),
  );
