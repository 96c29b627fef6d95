// The two contests that everybody can play every day, as the server and the screens call them.
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { RedPointID } from '../proto/RedPointID';

/** As the server numbers the contests that have a page of their own. */
export enum Contest {
  allPeople = 1,
  bigAward = 2,
}

/** The same two, where lists of ranks, prizes and tasks are meant. */
export enum ContestList {
  allPeople = 2,
  bigAward = 3,
}

export const PAGES = {
  [Contest.allPeople]: views.ArenaAllPeopleMatchLayer,
  [Contest.bigAward]: views.ArenaBigAwardMatchLayer,
} as const;

/** Lit while there are prizes to be claimed. */
export const PRIZE_MARKS: Readonly<Record<number, RedPointID>> = {
  [ContestList.allPeople]: RedPointID.RP_QuanMinReward,
  [ContestList.bigAward]: RedPointID.RP_DaJiangReward,
};
