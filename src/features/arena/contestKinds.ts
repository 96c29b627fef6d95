// The contests that everybody can play, each a row: its card in the list and its page are made from it. The server has its own
// row for each, with the same numbers.

import { room } from '../../core/player/room';
import type { ViewEntry } from '../../core/popups/ViewConstantVals';
import { ViewConstantVals as views } from '../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { RedPointID } from '../../core/proto/RedPointID';
import { platform } from '../../engine/platform';
import type { PictureName } from '../../ui';

export interface ContestKind {
  /** In sign-ups, and in lists of ranks, prizes and tasks. */
  readonly type: number;
  readonly listType: number;
  /** Decides how it is played and what it says; the server's row tells more. */
  readonly costsGold: boolean;
  readonly title: string;
  readonly picture: PictureName;
  readonly page: ViewEntry<Answer<ClientCmd.QUERY_MATCH_INFO>>;
  /** Lit while there are prizes to be claimed. */
  readonly mark?: RedPointID;
}

export const BIG_AWARD: ContestKind = {
  type: 2,
  listType: 3,
  costsGold: true,
  title: 'arena_title',
  picture: 'trophy',
  page: views.ArenaBigAwardMatchLayer,
  mark: RedPointID.RP_DaJiangReward,
};

export const ALL_PEOPLE: ContestKind = {
  type: 1,
  listType: 2,
  costsGold: false,
  title: 'arena_allTitle',
  picture: 'crown',
  page: views.ArenaAllPeopleMatchLayer,
  mark: RedPointID.RP_QuanMinReward,
};

/** In the order of their cards. */
export const CONTESTS: readonly ContestKind[] = [BIG_AWARD, ALL_PEOPLE];

/** Lit while there are prizes to be claimed in any of them, or in any other than that one. */
export const marksOf = (but?: ContestKind) => CONTESTS.flatMap((one) => (one.mark && one !== but ? [one.mark] : []));

/** The one that a list of ranks, prizes or tasks belongs to. */
export const contestOf = (list: number) => CONTESTS.find(({ listType }) => listType === list) ?? BIG_AWARD;

// ── the one that is played ──

const SIGNED_UP = 'contest';

export const noteSignUp = ({ type }: ContestKind) => platform.storage.setItem(SIGNED_UP, String(type));

/** Of those whose shots cost gold, or of the others: the one that the player has signed up for last. */
export function playedContest(costsGold: boolean): ContestKind {
  const alike = CONTESTS.filter((one) => one.costsGold === costsGold);
  return alike.find(({ type }) => String(type) === platform.storage.getItem(SIGNED_UP)) ?? alike[0]!;
}

/** The one that is played at this table. */
export function contestHere() {
  if (room.checkBigAwardArena()) return playedContest(true);
  return room.checkAllPeopleArena() ? playedContest(false) : undefined;
}
