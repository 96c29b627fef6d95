// The chef's bounties: during a match he wants certain fish, and whoever brings them in time gets points for them. Everybody
// has an order of his own, which waits for him when his line has been cut.

import { SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import { feature } from '../../core/feature';
import type { Score, Seat, Table } from '../../core/table';
import type { World } from '../../core/world';
import { preyOf } from '../../sea/preyOf';

/** From the beginning of a match to the first order. */
const FIRST = 25 * SECOND;
/** How long there is time for an order. */
const LASTS = 90 * SECOND;
/** From the end of one to the next. */
const QUIET = 45 * SECOND;

/** What an order asks for: so many of a fish that pays so much. */
const WANTED = [
  { fishCount: 6, pays: [2, 8] },
  { fishCount: 3, pays: [9, 20] },
  { fishCount: 1, pays: [21, 48] },
] as const;
/** The part of a match's bullets that a player needs to get another order. */
const ENOUGH = 0.25;
/** The points for an order, as a part of a match's bullets. */
const PAYS = 0.1;

interface Order {
  readonly fish: readonly { readonly fishType: number; readonly fishCount: number }[];
  readonly end: number;
  readonly points: number;
  readonly caught: number[];
}

/** What the chef wants of a player. */
interface Wishes {
  order?: Order;
  /** When the next order comes. */
  next: number;
}

/** By match, and not by seat, so that a player who reconnects finds his order again. */
const wishes = new WeakMap<Score, Wishes>();

function tell({ session }: Seat, { fish, end, points, caught }: Order) {
  const awards = [{ id: 0, count: points }];
  session?.push(ClientCmd.GAME_OFFER_TASK_ACCEPT, { offerTaskFishItems: [...fish], time: end, awards });
  if (caught.some((count) => count)) tellProgress(session, fish, caught);
}

function tellProgress(session: Seat['session'], fish: Order['fish'], caught: readonly number[]) {
  const items = fish.map(({ fishType, fishCount }, i) => ({ fishType, count: caught[i]!, totalVal: fishCount }));
  session?.push(ClientCmd.GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: items });
}

/** Gives a player his next order, when it is time for one. */
function giveOrder(table: Table, seat: Seat, world: World) {
  const { score } = seat;
  if (!table.contest || !score) return;
  const now = world.now();
  const wish = wishes.get(score) ?? { next: now + FIRST };
  wishes.set(score, wish);
  if (wish.order && now >= wish.order.end) wish.order = undefined;
  const { bullets, closes, ends = closes?.() ?? Number.POSITIVE_INFINITY } = table.contest;
  if (now < wish.next || now + LASTS > ends || score.bullets < bullets * ENOUGH) return;
  wish.next = now + LASTS + QUIET;
  const fish = WANTED.flatMap(({ fishCount, pays }) => {
    const fishType = preyOf(table.roomType, pays, world);
    return fishType ? [{ fishType, fishCount }] : [];
  });
  if (!fish.length) return;
  const points = Math.round(bullets * PAYS);
  wish.order = { fish, end: now + LASTS, points, caught: fish.map(() => 0) };
  tell(seat, wish.order);
}

export default feature({
  start: (world) =>
    world.every(SECOND, () => {
      for (const table of world.rooms.tables) {
        for (const seat of table.seats) {
          giveOrder(table, seat, world);
        }
      }
    }),

  seated: (seat, _table, world) => {
    const order = seat.score && wishes.get(seat.score)?.order;
    if (order && world.now() < order.end) tell(seat, order);
  },

  landed: (seat, table, caught, world) => {
    const { score, session, chairId } = seat;
    const wish = score && wishes.get(score);
    const order = wish?.order;
    if (!score || score.isOver || !order || world.now() >= order.end) return;
    const { fish, points, caught: mine } = order;
    let isNearer = false;
    for (const { state } of caught) {
      const i = fish.findIndex(({ fishType }) => fishType === state.catchFishItem.fishType);
      if (i < 0 || state.scoreType !== ScoreType.killed || mine[i]! >= fish[i]!.fishCount) continue;
      mine[i]!++;
      isNearer = true;
    }
    if (!isNearer) return;
    tellProgress(session, fish, mine);
    if (fish.some(({ fishCount }, i) => mine[i]! < fishCount)) return;
    wish.order = undefined;
    wish.next = world.now() + QUIET;
    score.points += points;
    const news = { chairId, integral: score.points, addIntegral: points };
    table.tell(ClientCmd.GAME_ARENA_TAKE_OFFER_TASK_REWARD, news);
  },
});
