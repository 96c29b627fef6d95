// The contests that everybody can play every day, as data.
import { ITEM } from '../../src/core/items/ids';
import { GameTypeId } from '../../src/core/player/room';
import { RedPointID } from '../../src/core/proto/RedPointID';
import { refuseTwins } from '../../src/engine/twins';

export type Prize = readonly [item: number, count: number];

/** Who ends on one of these ranks wins the prize. */
export interface Band {
  readonly minRank: number;
  readonly maxRank: number;
  readonly prize: Prize;
}

export interface Kind {
  /** In sign-ups, and in lists of ranks and prizes. */
  readonly type: number;
  readonly listType: number;
  /** Minutes after midnight. */
  readonly opens: number;
  readonly closes: number;
  readonly bullets: number;
  /**
   * Shots cost gold, the player's cannon and VIP level add points, and the hall of fame names the best of each week. Otherwise
   * shots are free, coming back adds points, and each day has its champion.
   */
  readonly costsGold: boolean;
  /** Uses of crazy fire that come with each match. */
  readonly freeRage: number;
  /** Matches a day that cost nothing, and the price of each that follows. */
  readonly freeTries: number;
  readonly fee: Prize;
  readonly bands: readonly Band[];
  /** For the best of the week. */
  readonly champion: Prize;
  /** For the first match of the day that makes so many points. */
  readonly goals: readonly { readonly points: number; readonly prize: Prize }[];
  /** Lit while there are prizes to be claimed. */
  readonly badge?: RedPointID;
}

/** The last rank of each band, with its prize. */
function bands(item: number, prizes: readonly (readonly [maxRank: number, count: number])[]): Band[] {
  return prizes.map(([maxRank, count], i) => ({
    minRank: (prizes[i - 1]?.[0] ?? 0) + 1,
    maxRank,
    prize: [item, count],
  }));
}

const goals = (item: number, prizes: readonly (readonly [points: number, count: number])[]) =>
  prizes.map(([points, count]) => ({ points, prize: [item, count] as const }));

const ALL_PLAYERS: Kind = {
  type: 1,
  listType: 2,
  opens: 10 * 60,
  closes: 23 * 60,
  bullets: 400,
  costsGold: false,
  freeRage: 2,
  freeTries: 3,
  fee: [ITEM.diamond, 10],
  bands: bands(ITEM.gold, [
    [1, 300_000],
    [2, 200_000],
    [3, 120_000],
    [10, 60_000],
    [50, 30_000],
    [1000, 12_000],
    [15_000, 5000],
  ]),
  champion: [ITEM.gold, 1_000_000],
  goals: goals(ITEM.gold, [
    [200, 3000],
    [500, 8000],
    [1000, 20_000],
  ]),
  badge: RedPointID.RP_QuanMinReward,
};

export const BIG_AWARD: Kind = {
  type: 2,
  listType: 3,
  opens: 11 * 60,
  closes: 23 * 60,
  bullets: 1200,
  costsGold: true,
  freeRage: 0,
  freeTries: 1,
  fee: [ITEM.diamond, 20],
  bands: bands(ITEM.diamond, [
    [1, 500],
    [2, 300],
    [3, 200],
    [10, 80],
    [50, 30],
    [200, 15],
    [1000, 8],
  ]),
  champion: [ITEM.diamond, 1500],
  goals: goals(ITEM.diamond, [
    [500, 5],
    [1000, 10],
    [2000, 25],
  ]),
  badge: RedPointID.RP_DaJiangReward,
};

export const KINDS: readonly Kind[] = [ALL_PLAYERS, BIG_AWARD];
for (const number of ['type', 'listType', 'badge'] as const) {
  refuseTwins(
    KINDS.map((kind, i) => [`Contest ${i + 1}`, kind[number]]),
    (taken) => `have the ${number} ${taken}`,
  );
}

/** Contests of a kind are played in rooms of a kind. */
export const roomOf = ({ costsGold }: Kind) => (costsGold ? GameTypeId.bigAwardArena : GameTypeId.allPeopleArena);

export const bandOf = ({ bands }: Kind, rank: number) =>
  bands.find(({ minRank, maxRank }) => rank >= minRank && rank <= maxRank);

/** Percent on the points of the all-player contest: one for each earlier match of the day. */
const MOST_REPEATS = 10;
export const repeatPercent = (tries: number) => Math.min(MOST_REPEATS, tries - 1);
