// What waits for a returning player: a gift for each day on which he is here, tasks of his own, and three offers.
import { RedPointID } from '#core/proto/RedPointID';
import { Status } from '#features/activities/status';
import type { Player } from '../../core/player';
import { timesSold } from '../../core/sold';
import { itemList } from '../../tables/amounts';
import { COMEBACK_DAYS } from '../../tables/gifts';
import { RETURN_OFFERS } from '../../tables/shop';
import { type Activity, claimedIn, unclaimed } from '../activities/activity';
import { claimTask, tasksOf } from '../tasks';
import { comebackOf, isBack, noteVisit } from './comebackTime';

const GIFTS = 201;
export const OFFERS = 203;

const round = (_now: number, player: Player) => comebackOf(player).since;

const giftsFor = (days: number) => COMEBACK_DAYS.map((items, i) => ({ stage: i + 1, items, isReached: i < days }));

const daysOf = (player: Player) => giftsFor(isBack(player) ? comebackOf(player).days : 0);

/** What he had not claimed when his days were over. */
export function giftsLeft(player: Player) {
  const { since, days } = comebackOf(player);
  return unclaimed(giftsFor(days), claimedIn(player, GIFTS, since)).map(({ items }) => items);
}

const days: Activity = {
  type: GIFTS,
  place: 'comeback',
  mark: RedPointID.RP_OLDPLAYER_LEIDENG,
  round,
  prizes: daysOf,
  page: (player, statusOf) => {
    noteVisit(player); // midnight may have passed since he came
    return {
      ctivityBaseInfo: daysOf(player).map((prize) => ({
        taskId: prize.stage,
        status: statusOf(prize),
        awards: itemList(prize.items),
      })),
    };
  },
};

/** The tasks feature counts them, lights their red mark and hands out the rewards. */
const tasks: Activity = {
  type: 202,
  place: 'comeback',
  mark: RedPointID.RP_OLDPLAYER_PRITASK,
  round,
  prizes: () => [],
  claim: claimTask,
  page: (player) => ({
    ctivityBaseInfo: tasksOf(player, 'HG').map(({ taskId, ...state }) => ({ type: taskId, ...state })),
  }),
};

/** Each is sold once for each return. */
const soldBefore = (player: Player, id: string) => {
  const fresh = () => Object.fromEntries(RETURN_OFFERS.map((offer) => [offer.id, timesSold(player, offer.id)]));
  return player.during('comebackOffers', comebackOf(player).since, fresh)[id] ?? 0;
};
export const isOffered = (player: Player, id: string) =>
  isBack(player) && timesSold(player, id) === soldBefore(player, id);

const offers: Activity = {
  type: OFFERS,
  place: 'comeback',
  mark: RedPointID.RP_OLDPLAYER_ERZHE,
  round,
  prizes: () => [],
  page: (player) => ({
    ctivityBaseInfo: RETURN_OFFERS.map(({ id, original }, i) => ({
      taskId: i + 1,
      status: isOffered(player, id) ? Status.ready : Status.claimed,
      text: JSON.stringify({ original, iconId: i + 1, jFDid: id }),
    })),
  }),
};

export const activities = [days, tasks, offers];
