// The contests that everybody can play every day, each a row: its card in the list, its page and its rules are made from it, by
// the game and by its server.
import { ITEM } from '#core/items/ids';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import type { PictureName } from '#ui';

export type ContestPrize = readonly [item: number, count: number];

/** `rankType` of a prize: for a place in the ranking of a day, or for the best of a week. */
export const RANKING = { day: 1, week: 2 } as const;

/** A prize for all ranks from `minRank` to `maxRank`. */
export interface RankBand {
  readonly minRank: number;
  readonly maxRank: number;
  readonly prize: ContestPrize;
}

export interface ContestKind {
  /** The contest's number in requests to sign up, and its number in requests for ranks, prizes and tasks. */
  readonly type: number;
  readonly listType: number;
  readonly title: string;
  readonly picture: PictureName;
  /** The figure that stands on the contest's page. */
  readonly figure: PictureName;
  readonly page: ViewEntry<Answer<ClientCmd.QUERY_MATCH_INFO>>;
  /** The red mark that the server lights while the player has prizes to claim. */
  readonly mark?: RedPointID;
  /** Minutes after midnight. */
  readonly opens: number;
  readonly closes: number;
  readonly bullets: number;
  /**
   * True: shots cost gold, the player's cannon and VIP level add points, and the hall of fame names the best of each week.
   * False: shots are free, matches played before add points, and the hall of fame names the best of each day.
   */
  readonly costsGold: boolean;
  /** Uses of crazy fire that come with each match. */
  readonly freeRage: number;
  /** How many matches a day are free, and the price of each one after them. */
  readonly freeTries: number;
  readonly fee: ContestPrize;
  readonly bands: readonly RankBand[];
  /** The prize for the best of the week. */
  readonly champion: ContestPrize;
  /** Prizes for scores, each for the first match of the day that reaches it. */
  readonly goals: readonly { readonly points: number; readonly prize: ContestPrize }[];
}

/** Makes the bands from the last rank of each and its prize. */
function bands(item: number, prizes: readonly (readonly [maxRank: number, count: number])[]): RankBand[] {
  return prizes.map(([maxRank, count], i) => ({
    minRank: (prizes[i - 1]?.[0] ?? 0) + 1,
    maxRank,
    prize: [item, count],
  }));
}

const goals = (item: number, prizes: readonly (readonly [points: number, count: number])[]) =>
  prizes.map(([points, count]) => ({ points, prize: [item, count] as const }));

export const BIG_AWARD: ContestKind = {
  type: 2,
  listType: 3,
  title: 'arena_title',
  picture: 'trophy',
  figure: 'crabFace',
  page: views.ArenaBigAwardMatchLayer,
  mark: RedPointID.RP_DaJiangReward,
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
};

export const ALL_PEOPLE: ContestKind = {
  type: 1,
  listType: 2,
  title: 'arena_allTitle',
  picture: 'crown',
  figure: 'octopusKing',
  page: views.ArenaAllPeopleMatchLayer,
  mark: RedPointID.RP_QuanMinReward,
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
};

/** Minutes that a match takes. With fewer left until a contest closes, none is sold. */
export const MATCH_MINUTES = 5;

/** The contests, in the order of their cards. */
export const CONTESTS: readonly ContestKind[] = [BIG_AWARD, ALL_PEOPLE];

/** The red marks of all contests, or of all but one: lit while there are prizes to claim. */
export const marksOf = (but?: ContestKind) => CONTESTS.flatMap((one) => (one.mark && one !== but ? [one.mark] : []));

/** The contest that a request for ranks, prizes or tasks asks about. */
export const contestOf = (list: number) => CONTESTS.find(({ listType }) => listType === list) ?? BIG_AWARD;
