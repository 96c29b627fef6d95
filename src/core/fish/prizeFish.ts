// Tables for prizes: badges with names, and targets of warheads. Also the backgrounds of the rooms.

import { type ByRoom, byRoom, spread } from './byRoom';
import { fishWith } from './fishOfRooms';
import { speciesWith, typesOf } from './species';

const NAMES = 'game/turntable_inside_game/img/fishname/fn_';

/** Fish whose badge shows their name, with the picture of the name. */
export const lotteryFishes = byRoom(speciesWith('hasName'), (numbers, type) =>
  Object.fromEntries(Object.entries(spread(numbers)).map(([room, number]) => [room, `${NAMES}${type}_r${number}`])),
);

/** Fish with a small badge, in every room. */
export const turntableFishesSmall = new Set(typesOf(({ hasSmallBadge }) => hasSmallBadge));

/** Fish that a warhead can hit, by room. */
export const lockFishes = fishWith(({ isTarget }) => isTarget);

// ── backgrounds ──

const BACKGROUNDS: ByRoom<string> = {
  1: 'bg13 bg18',
  2: 'bg10 bg6 bg21',
  3: 'bg12 bg23 bg7',
  4: 'bg3 bg5 bg9',
  5: 'bg18',
  6: 'bg18',
  7: 'bg18',
  8: 'bg19',
  9: 'bg22',
  10: 'bg22',
  11: 'bg22',
  12: 'bg17',
  13: 'bg1',
  14: 'bg20',
  15: 'bg80',
};

export const MATCH_BGMAP: ByRoom<readonly { res: string }[]> = Object.fromEntries(
  Object.entries(BACKGROUNDS).map(([room, names]) => [
    room,
    names.split(' ').map((name) => ({ res: `/game/bg/${name}` })),
  ]),
);
