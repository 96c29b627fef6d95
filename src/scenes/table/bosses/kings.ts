// Bosses without a folder swim and die like other great fish, but pay so much that their sum is shown over the whole table.
import { FishConfig } from '#core/fish/FishConfig';
import { BOSSES, SCRIPTED } from '#core/fish/species';
import type { Boss, PrizeGame } from './Boss';
import { TOLD } from './bossBadge';
import { caughtWords } from './caughtTitle';
import { greatWin, sumWith } from './GreatWin';

/** Seconds from the catch until the king fades away: his sum takes his place. */
const DIES = 1.3;
/** Who has taken others along: the player sees all of them die first. */
const ALL_DIE = 2;

/** The sum of a boss that has no other game, and for the neighbours his badge. */
export const sumGame = (type: number): PrizeGame => ({
  after: DIES,
  ...TOLD,
  opens: sumWith(type),
  play: greatWin,
});

const { thunderDragon } = FishConfig.fishType;
const scripted = new Set(SCRIPTED.map(({ type }) => type));

export const kings: readonly Boss[] = [
  ...BOSSES.filter((type) => !scripted.has(type)).map((type) => ({ type, prize: [sumGame(type)] })),
  {
    type: thunderDragon,
    prize: [
      {
        ...sumGame(thunderDragon),
        after: ALL_DIE,
        answers: ({ chain }) => caughtWords(thunderDragon, chain && `fishWins_${thunderDragon}`),
      },
    ],
  },
];
