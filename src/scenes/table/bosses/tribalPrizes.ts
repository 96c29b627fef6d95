// What the bosses of the tribal war share after their catch: the items that fly to the winner.
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { frame } from '#engine/frame';
import { fall } from '../effects/dropFlights';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { FishUtil } from '../sea/FishUtil';
import { afterStage } from '../sea/Spotlight';
import type { PrizeGame } from './Boss';
import { FLIES, showWarheads } from './warheadShow';

/** Distance between two kinds of items. */
const APART = 100;
/** Seconds until the last item has landed. */
const LANDS = 2.2;

const thingsOf = ({ fish }: Prize) => fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);

/**
 * After the game: the warheads that the boss has dropped fly to the winner, as soon as no other boss has the stage. He himself reads
 * first what they are.
 */
export const thingsFollow: PrizeGame = {
  after: 0.6,
  othersDontWait: true,
  pay: (prize, landed) =>
    afterStage(async () => {
      const things = thingsOf(prize);
      if (!prize.isOwn || !things.length) return flyHome(prize, landed);
      await showWarheads(prize.hub, things);
      frame.after(FLIES, landed);
    }),
};

/** The same after a game that has named them already. */
export const namedThingsFollow: PrizeGame = {
  ...thingsFollow,
  pay: (prize, landed) => afterStage(() => flyHome(prize, landed)),
};

/** Each kind is one icon with its number, and flies from the middle of the sea to the winner. */
function flyHome(prize: Prize, landed: () => void) {
  const { fish, hub, isOwn } = prize;
  const things = thingsOf(prize);
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  for (const [i, { id, count }] of things.entries()) {
    const from = { x: CENTRE.x + (i - (things.length - 1) / 2) * APART, y: CENTRE.y };
    fall(hub, id, from, to, isOwn, count);
  }
  frame.after(things.length ? LANDS : 0, landed);
}
