// The ways to the contests, from wherever in the game.
import { ask } from '../net/requests';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';

/** As the server numbers the contests that have a page of their own. */
export enum Contest {
  allPeople = 1,
  bigAward = 2,
}

const PAGES = {
  [Contest.allPeople]: views.ArenaAllPeopleMatchLayer,
  [Contest.bigAward]: views.ArenaBigAwardMatchLayer,
} as const;

/** The page of one contest. */
export const openContest = (type: Contest) =>
  void PopLayerManger.popView(PAGES[type], ask(ClientCmd.QUERY_MATCH_INFO, { type }));

/** The list of all. */
export const openContests = () => void PopLayerManger.popView(views.ArenaLayer, ask(ClientCmd.GAME_MATCH_INFO_LIST));
