// What the bosses of the tribal war share after their catch: the items that fly to the winner.
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import type { FishStateItem } from '#core/proto/schema';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { CENTRE } from '../effects/heights';
import type { CaughtFish } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { afterStage } from '../sea/Spotlight';
import type { PrizeGame } from './Boss';
import { FLIES, showWarheads } from './warheadShow';

/** From so many items on, they are scattered over a wider area. */
const MANY = 10;
/** Sizes of the area. Its height leaves out the goblin's pool. */
const AREA = { width: 300, widthForMany: 500, height: 240 };
/** At most so many icons of one item are shown. */
const MOST_ICONS = 20;
/** Seconds until the last item has landed. */
const LANDS = 2.2;

/**
 * After the game: the warheads that the boss has dropped fly to the winner, as soon as no other boss has the stage. He himself reads
 * first what they are.
 */
export const thingsFollow: PrizeGame = {
  after: 0.6,
  othersDontWait: true,
  pay: ({ fish, hub, isOwn }, landed) =>
    afterStage(async () => {
      const things = fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
      if (!isOwn || !things.length) return scatter(fish, things, landed);
      await showWarheads(hub, things);
      frame.after(FLIES, landed);
    }),
};

function scatter(fish: CaughtFish, things: FishStateItem['dropItems'], landed: () => void) {
  const spread = things.reduce((sum, { count }) => sum + count, 0) < MANY ? AREA.width : AREA.widthForMany;
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  const scattered = (middle: number, size: number) => middle + random(-size / 2, size / 2);
  for (const { id, count } of things) {
    for (let i = 0; i < Math.min(count, MOST_ICONS); i++) {
      const from = { x: scattered(CENTRE.x, spread), y: scattered(CENTRE.y, AREA.height) };
      bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, from, to, PackManager.getItemIcon(id), id, false);
    }
  }
  frame.after(things.length ? LANDS : 0, landed);
}
