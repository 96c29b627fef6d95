// What the bosses of the tribes have in common after their catch: the others see that somebody plays, the winner sees his sum
// above all, and what fell beside the gold flies home.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { random } from '../../../core/base/chance';
import { TableConfig } from '../../../core/fish/TableConfig';
import { ITEM } from '../../../core/items/ids';
import { PackManager } from '../../../core/items/PackManager';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { badgeAt } from '../effects/badges';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/prizeRoad';
import { type CaughtFish, madeOf } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { TribalWin } from './TribalWin';

/** Above the winner's seat stands the display of that path; when he is done, his badge takes its place. */
export const waitsBy = (path: string) => async (prize: Prize) => {
  void prize.put(path, prize.seat);
  if (await prize.settled) showBadge(prize.fish);
};

/** What a seat has won of a boss, with his face. */
export function showBadge({ chairId, fishType, fishScore }: CaughtFish, won = fishScore) {
  const place = badgeAt(chairId);
  bus.emit(ConstantVals.SHOW_TURNTABLE1, place, won, null, fishType);
}

/** Ends when the sum has been read. */
export async function celebrate(prize: Prize, banner: string, sum = prize.fish.fishScore, below = madeOf(prize.fish)) {
  await (await prize.open(banner, TribalWin))?.init(sum, below);
}

/** They are scattered over the middle of the sea, the wider the more there are. */
const [MANY, WIDE, NARROW] = [10, 500, 300];
/** More pictures of one thing say nothing more. */
const MOST = 20;
/** Seconds until the last one is home. */
const LANDS = 2.2;

/** What fell beside the gold flies to the winner. */
export function dropThings({ fish }: Prize, landed: () => void) {
  const things = fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
  const spread = things.reduce((sum, { count }) => sum + count, 0) < MANY ? NARROW : WIDE;
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  const scattered = (middle: number) => middle + random(-spread / 2, spread / 2);
  for (const { id, count } of things) {
    for (let i = 0; i < Math.min(count, MOST); i++) {
      const from = { x: scattered(CENTRE.x), y: scattered(CENTRE.y) };
      bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, from, to, PackManager.getItemIcon(id), id, false);
    }
  }
  frame.after(things.length ? LANDS : 0, landed);
}
