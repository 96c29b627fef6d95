// What the prize games of most bosses have in common: the winner plays, and his sum follows. A boss's record names the game, and
// adds only what is its own.

import { ITEM } from '#core/items/ids';
import type { Component } from '#engine/component';
import { fadeOut } from '#engine/motion';
import type { Prize } from '../effects/Prize';
import { flyPoints } from '../points/flyPoints';
import type { CaughtFish } from '../sea/caught';
import type { PrizeGame } from './Boss';
import { WATCHED } from './bossBadge';
import { lift } from './curtain';
import { greatWin } from './GreatWin';

interface Played extends Omit<PrizeGame, 'play'> {
  readonly opens: string;
  /** The component of the prefab at `opens`. Its `play` resolves when the player has seen the result. */
  readonly Game: new () => Component & { play(prize: Prize): Promise<unknown> };
}

interface PlayedForSum extends Played {
  /** Shows the sum while the game fades; usually with the boss's figure. */
  readonly sum?: (prize: Prize) => Promise<unknown>;
}

/** Seconds in which the numbers of a game go. */
const CLEARS = 0.15;

/** What stands beside the boss in his finished game goes: his sum comes to the same place. The light behind him stays. */
async function clearAround({ host, hub }: Prize) {
  if (!host?.isValid) return;
  for (const one of host.parent!.children) if (one !== host) one.run(fadeOut(CLEARS));
  await hub.pause(CLEARS);
}

/** The winner plays for the sum that the boss pays. The others see his badge, unless `watch` says otherwise. */
export const gameForSum = ({ Game, sum = greatWin, ...own }: PlayedForSum): PrizeGame => ({
  ...(own.watch ? undefined : WATCHED),
  ...own,
  play: async (prize) => {
    const game = await prize.open(own.opens, Game);
    await game?.play(prize);
    prize.settle();
    await clearAround(prize);
    if (game) lift(game.node);
    await sum(prize);
  },
});

const hasPoints = ({ fishStateItem }: CaughtFish) => fishStateItem.addIntegral > 0;

/** After his gold has been won: the winner plays for the points that the boss pays, too, if there are any. */
export const gameForPoints = ({ Game, ...own }: Played): PrizeGame => ({
  comesNext: hasPoints,
  pays: [ITEM.points],
  pay: flyPoints,
  ...own,
  play: async (prize) => {
    if (!hasPoints(prize.fish)) return;
    const game = await prize.open(own.opens, Game);
    await game?.play(prize);
  },
});
