// The contests that everybody can play every day, each a row: its card in the list, its page and its rules are made from it, by
// the game and by its server.
import { ITEM } from '../../core/items/ids';
import { type ViewEntry, ViewConstantVals as views } from '../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { RedPointID } from '../../core/proto/RedPointID';
import type { PictureName } from '../../ui';

export type ContestPrize = readonly [item: number, count: number];

/** Who ends on one of these ranks wins the prize. */
export interface RankBand {
  readonly minRank: number;
  readonly maxRank: number;
  readonly prize: ContestPrize;
}

export interface ContestKind {
  /** In sign-ups, and in lists of ranks, prizes and tasks. */
  readonly type: number;
  readonly listType: number;
  readonly title: string;
  readonly picture: PictureName;
  /** Who welcomes the player on its page. */
  readonly figure: PictureName;
  readonly page: ViewEntry<Answer<ClientCmd.QUERY_MATCH_INFO>>;
  /** Lit while there are prizes to be claimed. */
  readonly mark?: RedPointID;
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
  readonly fee: ContestPrize;
  readonly bands: readonly RankBand[];
  /** For the best of the week. */
  readonly champion: ContestPrize;
  /** For the first match of the day that makes so many points. */
  readonly goals: readonly { readonly points: number; readonly prize: ContestPrize }[];
}

/** The last rank of each band, with its prize. */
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

/** In the order of their cards. */
export const CONTESTS: readonly ContestKind[] = [BIG_AWARD, ALL_PEOPLE];

/** Lit while there are prizes to be claimed in any of them, or in any other than that one. */
export const marksOf = (but?: ContestKind) => CONTESTS.flatMap((one) => (one.mark && one !== but ? [one.mark] : []));

/** The one that a list of ranks, prizes or tasks belongs to. */
export const contestOf = (list: number) => CONTESTS.find(({ listType }) => listType === list) ?? BIG_AWARD;
