// A pile of gold that a golden piranha has bitten off: it pops out of the seat, lies below the piranha, and in the end
// flies to whoever gets it.

import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import type { Point } from '#engine/geometry';
import { call, delay, jumpBy, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Sprite } from '#engine/sprite';
import type { EffectLayer } from '../../effects/EffectLayer';
import { GoldEffect } from '../../effects/GoldEffect';
import { zIndex2Level2 } from '../../effects/heights';
import { FishUtil } from '../../sea/FishUtil';
import { PILE_GOES } from './seats';

/** Width of the coin that stands for the pile. */
const SIZE = 52;
/** Seconds of its flight to whoever gets it. */
const FLIES = 0.5;

export class PiranhaGold extends MyComponent {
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

  private flyTo(owner: number, score = 0) {
    const { hub, node } = this;
    const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(owner)]!;
    const land = call(() => {
      if (score) hub.node.get(GoldEffect)!.showGoldLabel({ x, y }, score, true, true);
      node.destroy();
    });
    node.stop();
    node.run(sequence(parallel(moveTo(FLIES, x, y), scaleTo(FLIES, 0)), land));
  }
}

/** Gold pops out at `from` and comes to rest at `to`. `position` is the place of the piranha. */
export function showPiranhaGold(hub: EffectLayer, from: Point, to: Point, position: number) {
  const coin = new Sprite(PackManager.loadPropSpriteFrame(ITEM.gold), [SIZE, SIZE]);
  coin.addComponent(new PiranhaGold(hub, position));
  hub.effectNode2.put(coin.at(from.x, from.y, { scale: 0.1, z: zIndex2Level2 }));
  const hops = [jumpBy(0.5, 0, 60, 50), moveBy(0.4, 0, 60), moveBy(0.15, 0, -60), delay(1), moveTo(0.4, to.x, to.y)];
  coin.run(parallel(sequence(...hops), sequence(scaleTo(0.01, 0.8), scaleTo(0.6, 1.2), scaleTo(0.59, 1))));
}
