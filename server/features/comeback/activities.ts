// What waits for a returning player: a gift for each day on which he is here, tasks of his own, and three offers.
import { Status } from '#core/base/status';
import { ITEM } from '#core/items/ids';
import { RedPointID } from '#core/proto/RedPointID';
import type { Player } from '../../core/player';
import { timesSold } from '../../core/sold';
import { type Items, itemList } from '../../tables/amounts';
import { type Activity, claimedIn, unclaimed } from '../activities/activity';
import { claimTask, tasksOf } from '../tasks';
import { comebackOf, isBack, noteVisit } from './comebackTime';
import { goods } from './goods';
import { TASKS } from './taskList';

/** One for each day on which he is here. */
export const COMEBACK_DAYS: readonly Items[] = [
  [[ITEM.gold, 50_000]],
  [[ITEM.diamond, 30]],
  [[ITEM.lamp, 5]],
  [[ITEM.gold, 100_000]],
  [[ITEM.diamond, 60]],
  [[ITEM.goldWarhead, 2]],
];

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

/** The tasks feature counts them, and hands out the rewards. */
const tasks: Activity = {
  type: 202,
  place: 'comeback',
  mark: RedPointID.RP_OLDPLAYER_PRITASK,
  round,
  prizes: () => [],
  claim: claimTask,
  page: (player, _statusOf, world) => ({
    ctivityBaseInfo: tasksOf(player, TASKS, world).map(({ taskId, ...state }) => ({ type: taskId, ...state })),
  }),
};

/** Each is sold once for each return. */
const soldBefore = (player: Player, id: string) => {
  const fresh = () => Object.fromEntries(goods.map((offer) => [offer.id, timesSold(player, offer.id)]));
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
    ctivityBaseInfo: goods.map(({ id, original }, i) => ({
      taskId: i + 1,
      status: isOffered(player, id) ? Status.ready : Status.claimed,
      text: JSON.stringify({ original, iconId: i + 1, jFDid: id }),
    })),
  }),
};

export const activities = [days, tasks, offers];
