// The thunder dragon in the sea. When he is caught, his lightning strikes one small fish after the other. One sum tells first what he
// pays himself, and grows with each bolt, where it will stand in the end.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import { sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { distance } from '#engine/geometry';
import { delay, leave, scaleTo, sequence } from '#engine/motion';
import type { Label } from '#engine/text/label';
import { countUp, swell, text } from '#ui';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import { countedHere, shareOf } from '../../rank';
import { byLeaps, type CaughtFish, shotOf, sumOf } from '../../sea/caught';
import { placeOf } from '../../sea/deaths';
import { Fish, fishOf } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { perform, shatters } from '../../sea/finales';

/** Seconds from the catch for which the winner reads whom he has caught, and what that pays: then the sum takes the place of the words. */
export const READ = 1.5;
/** Seconds until the first one is struck, and from then until the last one is. */
const STRIKES = { own: { after: READ + 0.4, all: 1.6 }, neighbours: { after: 0.1, all: 0.7 } };
/** Seconds from the player's catch until his sum covers the sea: until then, all of it has been counted and read. */
export const SUM_AFTER = STRIKES.own.after + STRIKES.own.all + 0.8;
/** Fish of one kind that are so close to the first one pay together. */
const SHOAL = 190;
/** Who is so close to him pays without coins: they would lie on the dragon's face. */
const BEHIND_HIM = 190;
/** The sum while it grows: where it stands, and how large it is. */
const SUM = { y: 172, letters: 84 };
/** How much is left of one whom a neighbour has caught, and in how many seconds he shrinks: he is no larger than other catches. */
const BESIDE = { size: 0.55, shrinks: 0.25 };
/** Seconds in which it counts up to what the next one adds. */
const COUNTS = 0.25;
/** The coins of each fish are only shown: his prize pays for all of them. */
const PAID_LATER = { release() {} };

export class ThunderDragonFish extends Fish {
  override shines() {
    return isOwn(this.caughtBy) ? SUM_AFTER : undefined;
  }

  override die(state?: FishStateItem, chairId = this.caughtBy) {
    if (isOwn(chairId)) return perform(this, shatters(SUM_AFTER + 0.1));
    this.node.run(scaleTo(BESIDE.shrinks, BESIDE.size, BESIDE.size, sineOut));
    super.die(state, chairId);
  }

  /** All that can be seen are struck, shoal after shoal; a neighbour's by a single bolt each. */
  strike(dragon: CaughtFish, others: readonly CaughtFish[]) {
    const isMine = isOwn(dragon.chairId);
    const { after, all } = STRIKES[isMine ? 'own' : 'neighbours'];
    const isSeen = ({ node }: CaughtFish) => !!node && !fishOf(node).isFishAnchorOutScreen();
    const [, ...struck] = byLeaps([dragon, ...others.filter(isSeen)]);
    const count = isMine ? this.counter(dragon) : undefined;
    const shoals = shoalsIn(struck);
    struck.forEach((fish, i) => {
      const at = after + (i * all) / struck.length;
      fishOf(fish.node!).struckIn = at;
      const strikes = () => {
        const shoal = shoals.find((one) => one.at(-1) === fish);
        if (isMine || shoal) bus.emit('addLighting', placeOf(this), fish.fishPos, false, false, shareOf(isMine));
        count?.((i + 1) / struck.length);
        if (isMine && shoal) this.pay(shoal);
      };
      frame.after(at, strikes, this.node);
    });
  }

  /** All of a shoal have been struck: their coins burst out of its middle. */
  private pay(shoal: readonly CaughtFish[]) {
    const { fishPos, chairId, fishScore } = shoal[Math.floor(shoal.length / 2)]!;
    if (distance(placeOf(this), fishPos) < BEHIND_HIM) return;
    const multiple = shoal.reduce((sum, { fishDeadMultiple }) => sum + fishDeadMultiple, 0);
    const look = { multiple, hold: PAID_LATER, isStar: true, isSilent: true };
    bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, fishPos, chairId, fishScore, look);
  }

  /**
   * The sum appears as large as what the dragon himself pays, and stays until it covers the sea. Returns what makes it grow, by how much of
   * his prey has been struck: who has left the screen meanwhile pays, too.
   */
  private counter(dragon: CaughtFish) {
    let label: Label | undefined;
    const told = (part: number) => toldOf(dragon, paidByHimself(dragon) + Math.round(part * paidByPrey(dragon)));
    const appear = () => {
      label = text(formatNum(told(0)), SUM.letters, { style: 'bigWin' }).at(CENTRE.x, SUM.y, { z: zIndexLevel0 });
      FishLayer.instance.effectLayer.put(label).run(sequence(delay(SUM_AFTER - READ + 0.2), leave()));
    };
    frame.after(READ, appear, this.node);
    return (part: number) => {
      label?.run(countUp(told(part), COUNTS, formatNum));
      label?.run(swell(1.08));
    };
  }
}

/** What he pays himself, and what those do whom his lightning strikes; with what goes into the prize pool. */
export const paidByHimself = ({ fishScore, fishStateItem }: CaughtFish) => fishScore + fishStateItem.addToDrawPool;
export const paidByPrey = (dragon: CaughtFish) => sumOf(dragon) - paidByHimself(dragon);

/** How a part of that is told here: in a contest, as points. */
export const toldOf = (dragon: CaughtFish, sum: number) => countedHere(sum, sum / (shotOf(dragon) || 1));

function shoalsIn(struck: readonly CaughtFish[]) {
  const shoals: CaughtFish[][] = [];
  for (const fish of struck) {
    const isNear = ([first]: CaughtFish[]) =>
      first!.fishType === fish.fishType && distance(first!.fishPos, fish.fishPos) < SHOAL;
    const shoal = shoals.find(isNear);
    if (shoal) shoal.push(fish);
    else shoals.push([fish]);
  }
  return shoals;
}
