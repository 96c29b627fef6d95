// What the prize games of most bosses have in common: the winner plays, and his sum follows. A boss's record names the game, and
// adds only what is its own.

import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { playBanner } from '../effects/banners';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { flyCoins, payClassic } from '../effects/prizeRoad';
import { flyPoints } from '../points/flyPoints';
import type { PrizeGame } from './Boss';
import { watchGame, watchPoints } from './bossBadge';
import { lift } from './curtain';

const { PLAY_EXCELLENT, PLAY_GOTRICH } = ConstantVals;

interface Played extends Omit<PrizeGame, 'play'> {
  readonly opens: string;
  /** The component of the prefab at `opens`. Its `play` resolves when the player has seen the result. */
  readonly Game: new () => Component & { play(prize: Prize): Promise<unknown> };
}

interface PlayedForSum extends Played {
  /** Shows the sum while the game fades. */
  readonly sum?: (prize: Prize) => Promise<unknown>;
}

/** The winner plays for the sum that the boss pays. The others see his badge, unless `watch` says otherwise. */
export const gameForSum = ({ Game, sum, ...own }: PlayedForSum): PrizeGame => ({
  watch: watchGame,
  ...own,
  play: async (prize) => {
    const game = await prize.open(own.opens, Game);
    await game?.play(prize);
    prize.settle();
    if (game) lift(game.node);
    await sum?.(prize);
  },
});

/** For `sum`: a banner that this event asks for. */
export const bannerOf =
  (event: typeof PLAY_EXCELLENT | typeof PLAY_GOTRICH) =>
  ({ fish }: Prize) =>
    new Promise<void>((over) => bus.offer(event, fish.fishScore, over) || over());

/** For `sum`: the boss's own banner. */
export const bannerAt =
  (path: string) =>
  ({ hub, fish }: Prize) =>
    playBanner(hub, path, fish.fishScore);

/** For `pay`: the others only see the winner's badge, and no coins. */
export const payWinner: PrizeGame['pay'] = ({ fish, isOwn }, landed) =>
  isOwn ? flyCoins(fish, CENTRE, { release: landed }) : landed();

/** For `pay`: the coins fly from where the boss was caught. */
export const payFromFish: PrizeGame['pay'] = ({ fish }, landed) => payClassic(fish, fish.fishPos, { release: landed });

/** The winner plays for the points that the boss pays besides his gold, if there are any. */
export const gameForPoints = ({ Game, ...own }: Played): PrizeGame => ({
  watch: watchPoints,
  pays: [ITEM.points],
  pay: flyPoints,
  ...own,
  play: async (prize) => {
    if (!prize.fish.fishStateItem.addIntegral) return;
    const game = await prize.open(own.opens, Game);
    await game?.play(prize);
  },
});
