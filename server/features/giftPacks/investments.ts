// Two investments: each pays back at once, and again on each of the six days after.
import { dayOf } from '#core/base/days';
import { Status } from '#core/base/status';
import { RedPointID } from '#core/proto/RedPointID';
import type { Player } from '../../core/player';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { goods } from '../../tables/shop';
import { type Activity, boughtAt, type Prize } from '../activities/activity';
import { INVESTMENTS } from './plans';

/** The first is that of the purchase. */
const DAYS = 7;
/** Stages are numbered day by day, through one investment after the other. */
const stageOf = (place: number, day: number) => place * DAYS + day;

type Investment = (typeof INVESTMENTS)[number];

/** The days after the purchase. A missed one can still be claimed later. */
function prizesOf(player: Player, { id, days }: Investment, place: number, world: World): Prize[] {
  const bought = boughtAt(player)[id];
  const passed = bought ? dayOf(world.now()) - dayOf(bought) : 0;
  return days.map((items, i) => ({ stage: stageOf(place, i + 2), items, isReached: passed > i }));
}

export const investments = {
  type: 302,
  place: 'valuePacks',
  mark: RedPointID.RP_SP_INVEST_PLAN,
  products: INVESTMENTS.map(({ id }) => id),
  prizes: (player, world) => INVESTMENTS.flatMap((plan, place) => prizesOf(player, plan, place, world)),
  page: (player, statusOf, world) => ({
    ctivityBaseInfo: INVESTMENTS.flatMap((plan, place) => [
      {
        taskId: stageOf(place, 1),
        type: plan.id,
        status: boughtAt(player)[plan.id] ? Status.claimed : Status.ahead,
        awards: itemList(goods(plan.id)!.gives),
      },
      ...prizesOf(player, plan, place, world).map((prize) => ({
        taskId: prize.stage,
        type: plan.id,
        status: statusOf(prize),
        awards: itemList(prize.items),
      })),
    ]),
  }),
} satisfies Activity;
