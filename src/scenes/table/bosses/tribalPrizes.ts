// What the bosses of the tribal war share after their catch: the items that fly to the winner.
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { FishUtil } from '../sea/FishUtil';
import type { PrizeGame } from './Boss';

/** From so many items on, they are scattered over a wider area. */
const MANY = 10;
/** Width and height of the area. */
const AREA = { few: 300, many: 500 };
/** At most so many icons of one item are shown. */
const MOST_ICONS = 20;
/** Seconds until the last item has landed. */
const LANDS = 2.2;

function scatter({ fish, isOwn }: Prize, landed: () => void) {
  const things = fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
  // at another seat, each coin counts, too
  const count = things.reduce((sum, { count }) => sum + count, isOwn ? 0 : fish.fishScore);
  const size = count < MANY ? AREA.few : AREA.many;
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  const scattered = (middle: number) => middle + random(-size / 2, size / 2);
  for (const { id, count } of things) {
    for (let i = 0; i < Math.min(count, MOST_ICONS); i++) {
      const from = { x: scattered(CENTRE.x), y: scattered(CENTRE.y) };
      bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, from, to, PackManager.getItemIcon(id), id, false);
    }
  }
  frame.after(things.length ? LANDS : 0, landed);
}

/** Together with the coins, the items that the boss has dropped fly to the winner. Everybody sees them. */
export const thingsFollow: PrizeGame = { after: 0, isUntold: true, pay: scatter };

/** The same, but only the winner sees them. */
export const ownThingsFollow: PrizeGame = {
  ...thingsFollow,
  pay: (prize, landed) => (prize.isOwn ? scatter(prize, landed) : landed()),
};
