// Bosses without a folder swim and die like other great fish, but pay so much that their sum is shown over the whole table.
import { FishConfig } from '../../../core/fish/FishConfig';
import { BOSSES, SCRIPTED } from '../../../core/fish/species';
import type { Boss, PrizeGame } from './Boss';
import { showBossBadge } from './bossBadge';
import { greatWin } from './GreatWin';

/** Seconds from the catch until the king has gone. His sum shows him again, and the gold of a neighbour would cover him. */
const DIES = 1.6;

const SUM: PrizeGame = {
  after: DIES,
  isUntold: true,
  fromFish: true,
  play: greatWin,
  watch: async ({ fish }) => showBossBadge(fish),
};

/** The sum of a fish and of all that it has taken along. It comes when the player has seen them die. */
export const CHAIN_SUM: PrizeGame = { ...SUM, after: 2 };

const scripted = new Set(SCRIPTED.map(({ type }) => type));

export const kings: readonly Boss[] = [
  ...BOSSES.filter((type) => !scripted.has(type)).map((type) => ({ type, prize: [SUM] })),
  { type: FishConfig.fishType.thunderDragon, prize: [CHAIN_SUM] },
];
