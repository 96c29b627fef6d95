// A pile of gold that a golden piranha has bitten off: it pops out of the seat, lies below the piranha, and in the end
// flies to whoever gets it.

import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, jumpBy, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import type { EffectLayer } from '../../effects/EffectLayer';
import { tellBesideBalance } from '../../effects/GainNumbers';
import { zIndex2Level2 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { PILE_GOES, piranhaAt } from './seats';

/** Width of the coin that stands for the pile. */
const SIZE = 52;
/** Seconds for which it hops out of the cannon, and in which the thief then swims off with it. */
const HOPS: readonly [leaps: number, rises: number, falls: number] = [0.5, 0.4, 0.15];
export const COIN_HOPS = HOPS.reduce((all, one) => all + one);
export const COIN_SWIMS = 0.7;
/** Seconds of its flight to whoever gets it. */
const FLIES = 0.5;

class PiranhaGold extends MyComponent {
  constructor(
    private readonly hub: EffectLayer,
    private readonly position: number,
  ) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEventOnce(`${PILE_GOES}${this.position}`, (owner?: number, isShown?: boolean, score?: number) => {
      if (owner === undefined) this.node.destroy();
      else this.flyTo(owner, isShown ? score : 0);
    });
  }

  /** Lies among the fish from now on, where the big piranha swims in front of it. */
  settle() {
    const piranha = piranhaAt(FishLayer.instance, this.position);
    if (piranha?.parent) moveInto(piranha.parent, this.node, piranha.zIndex);
  }

  private flyTo(owner: number, score = 0) {
    const { node } = this;
    moveInto(this.hub.effectNode2, node, zIndex2Level2);
    const seat = FishUtil.getRelativeChairId(owner);
    const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[seat]!;
    const land = call(() => {
      if (score) tellBesideBalance(score);
      node.destroy();
    });
    node.stop();
    node.run(sequence(parallel(moveTo(FLIES, x, y), scaleTo(FLIES, 0)), land));
  }
}

function moveInto(layer: Node, coin: Node, zIndex: number) {
  layer.adopt(coin);
  coin.zIndex = zIndex;
}

/** Gold pops out at `from` and comes to rest at `to`. `position` is the place of the piranha. */
export function showPiranhaGold(hub: EffectLayer, from: Point, to: Point, position: number) {
  const coin = new Sprite(PackManager.loadPropSpriteFrame(ITEM.gold), [SIZE, SIZE]);
  const gold = coin.addComponent(new PiranhaGold(hub, position));
  hub.effectNode2.put(coin.at(from.x, from.y, { scale: 0.1, z: zIndex2Level2 }));
  const [leaps, rises, falls] = HOPS;
  const out = [jumpBy(leaps, 0, 60, 50), moveBy(rises, 0, 60), moveBy(falls, 0, -60)];
  const swimsOff = moveTo(COIN_SWIMS, to.x, to.y, sineInOut);
  const settles = call(() => gold.settle());
  coin.run(
    parallel(sequence(...out, swimsOff, settles), sequence(scaleTo(0.01, 0.8), scaleTo(0.6, 1.2), scaleTo(0.59, 1))),
  );
}
