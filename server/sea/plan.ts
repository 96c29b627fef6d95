// Which fish swim in each room, and how often. A room's board says which live there and what they pay; the less a fish pays, the
// more often it comes.
import { zIndexes } from '#core/fish/fishOfRooms';
import { BOSSES, isBoss, SPECIAL, speciesWith, typesOf } from '#core/fish/species';
import { schoolsFor } from '#core/fish/tracks/index';
import type { Weighted } from '../tables/draw';
import { HANDS } from '../tables/hands';

/** Seconds from one tide to the next; a boss that is still there holds it up. */
export const TIDE_EVERY = 300;
/** Seconds without a boss. */
export const BOSS_GAP = 55;
/** Fish born in a second: some fifty are there at a time. */
export const BIRTHS = 2.1;
/** With fewer fish, those included that are still on their way into sight, more are born. */
export const FULL = 70;
/** So many times as many at most. */
export const MOST_HASTE = 8;
/** Seconds for which a tide's formations have the sea to themselves. */
export const AFTER_TIDE = 8;
/** Seconds that its formations have been swimming already when the tide comes, so that the wave uncovers a full sea. */
export const HEAD_START = 12;

/** Worn down by a whole room. */
export const WORLD_BOSSES = new Set(typesOf(({ isWorldBoss }) => isWorldBoss));
/** What the piranha's company pays when it dies with it, all together, in multiples of the shot. */
export const COMPANY_PAYS = 100;

/** Shots are won from them, in place of gold. */
export const PAYS_SHOTS = speciesWith('paysShots');
/** They sit before a seat. */
export const AT_SEATS = speciesWith('isAtSeat');
/** They drive all others away. */
export const CLEARS = speciesWith('clears');

/** Milliseconds after which a robot has played each game for the prize of such a boss. */
const ROBOT_PLAYS = [6000];
const ROBOT_PLAYS_LONGER = speciesWith('robotPlays');
export const gamesOf = (boss: number) => ROBOT_PLAYS_LONGER[boss] ?? ROBOT_PLAYS;

/** Layers that a boss wears. */
export const SHIELDS: Readonly<Record<number, number>> = Object.fromEntries(
  Object.entries(speciesWith('shield')).map(([type, { layers }]) => [type, layers]),
);

const handsOf = (low: number, high: number) =>
  HANDS.filter(({ cardType }) => cardType >= low && cardType <= high).map(({ id }) => id);
/** The hands that a fish can carry. */
export const CARDS: Readonly<Record<number, readonly number[]>> = Object.fromEntries(
  Object.entries(speciesWith('hands')).map(([type, hands]) => [type, handsOf(...hands)]),
);

/** A fish, and the groups that it comes in; 0 stands for alone. */
interface Comer {
  readonly type: number;
  readonly scripts: readonly number[];
}

interface Company extends Weighted {
  readonly comers: readonly Comer[];
}

/** They take all of their kind along. */
const CHAINED: readonly Comer[] = [
  { type: 15, scripts: [150] }, // crabs
  { type: 61, scripts: [151] }, // lanternfish
];

function planOf(board: (typeof zIndexes)[number]) {
  const types = Object.keys(board).map(Number);
  const ordinary = types.filter((type) => !isBoss(type) && !SPECIAL.includes(type));
  const comer = (type: number): Comer => ({ type, scripts: [0, ...schoolsFor(type)] });
  const paying = (low: number, high: number) =>
    ordinary.filter((type) => {
      const least = Number.parseInt(board[type]![0], 10);
      return least >= low && least <= high;
    });
  const golden = paying(49, 250);
  const usual: Company[] = [
    { weight: 38, comers: paying(2, 8).map(comer) },
    { weight: 30, comers: paying(9, 20).map(comer) },
    { weight: 17, comers: paying(21, 48).map(comer) },
    { weight: 11, comers: golden.map(comer) },
  ];
  const special = { weight: 4, comers: [...types.filter((type) => SPECIAL.includes(type)).map(comer), ...CHAINED] };
  return {
    smallCompany: usual.slice(0, -1),
    company: [...usual, special],
    golden,
    bosses: types.filter((type) => BOSSES.includes(type)),
  };
}

/** By room. */
export const PLANS: Readonly<Record<number, ReturnType<typeof planOf>>> = Object.fromEntries(
  Object.entries(zIndexes).map(([room, board]) => [room, planOf(board)]),
);
