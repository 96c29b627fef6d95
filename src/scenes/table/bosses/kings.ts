// Bosses without a folder swim and die like other great fish, but pay so much that their sum is shown over the whole table.
import { BOSSES, SCRIPTED } from '../../../core/fish/species';
import type { Boss, PrizeGame } from './Boss';
import { greatWin } from './GreatWin';

/** Seconds from the catch until the sum appears: the king has hardly gone by then. */
const DIES = 1.25;

/** The neighbours see the badge with his name instead. */
const SUM: PrizeGame = { after: DIES, isUntold: true, fromFish: true, play: greatWin };

const scripted = new Set(SCRIPTED.map(({ type }) => type));

export const kings: readonly Boss[] = BOSSES.filter((type) => !scripted.has(type)).map((type) => ({
  type,
  prize: [SUM],
}));
