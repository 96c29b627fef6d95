// Bosses without a folder swim and die like other great fish, but pay so much that their sum is shown over the whole table.
import { BOSSES, SCRIPTED } from '#core/fish/species';
import type { Boss, PrizeGame } from './Boss';
import { TOLD } from './bossBadge';
import { greatWin, sumWith } from './GreatWin';

/** Seconds from the catch until the king fades away: his sum takes his place. */
const DIES = 1.3;

/** The sum of a boss that has no other game, and for the neighbours his badge. */
export const sumGame = (type: number): PrizeGame => ({
  after: DIES,
  ...TOLD,
  opens: sumWith(type),
  play: greatWin,
});

const scripted = new Set(SCRIPTED.map(({ type }) => type));

const types = BOSSES.filter((type) => !scripted.has(type));
export const isKing = (type: number) => types.includes(type);

export const kings: readonly Boss[] = types.map((type) => ({
  type,
  prize: [sumGame(type)],
}));
