// The match of eight: the same bullets for everybody, little time, and prizes for the first three.

import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import type { ContestPrize } from '#features/arena/contestKinds';

export const EIGHT = {
  room: GameTypeId.otherArena,
  players: 8,
  bullets: 300,
  /** How long it is played, after the countdown. */
  seconds: 90,
  /** Minutes after midnight. */
  opens: 10 * 60,
  closes: 24 * 60,
  /** Matches a day that cost nothing. */
  freeTries: 2,
  /** The price of each that follows. */
  fee: [ITEM.diamond, 10] as ContestPrize,
  /** By rank. All of them together are less than what eight players pay. */
  prizes: [
    [ITEM.diamond, 40],
    [ITEM.diamond, 20],
    [ITEM.diamond, 10],
  ] as readonly ContestPrize[],
} as const;
