// What the bosses of the tribal war share after their catch: the items that fly to the winner.
import { ConstantVals } from '#core/base/ConstantVals';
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

/** Distance between two kinds of items. */
const APART = 100;
/** Seconds until the last item has landed. */
const LANDS = 2.2;

type Things = FishStateItem['dropItems'];

const thingsOf = ({ fishStateItem }: CaughtFish): Things =>
  fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);

/**
 * After the game: the warheads that the boss has dropped fly to the winner, as soon as no other boss has the stage. He himself reads
 * first what they are.
 */
export const thingsFollow: PrizeGame = {
  after: 0.6,
  othersDontWait: true,
  pay: ({ fish, hub, isOwn }, landed) =>
    afterStage(async () => {
      const things = thingsOf(fish);
      if (!isOwn || !things.length) return flyHome(fish, things, landed);
      await showWarheads(hub, things);
      frame.after(FLIES, landed);
    }),
};

/** The same after a game that has named them already. */
export const namedThingsFollow: PrizeGame = {
  ...thingsFollow,
  pay: ({ fish }, landed) => afterStage(() => flyHome(fish, thingsOf(fish), landed)),
};

/** Each kind is one icon with its number, and flies from the middle of the sea to the winner. */
function flyHome({ chairId }: CaughtFish, things: Things, landed: () => void) {
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  for (const [i, { id, count }] of things.entries()) {
    const from = { x: CENTRE.x + (i - (things.length - 1) / 2) * APART, y: CENTRE.y };
    bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, from, to, PackManager.getItemIcon(id), id, false, count);
  }
  frame.after(things.length ? LANDS : 0, landed);
}
