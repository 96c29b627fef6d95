// The gold that a golden piranha has bitten off: it pops out of the seat, the piranha holds it between its teeth, and in the end
// it flies to whoever gets it.

import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { sineInOut } from '#engine/ease';
import { lerp, type Point } from '#engine/geometry';
import { call, jumpBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import type { EffectLayer } from '../../effects/EffectLayer';
import { tellBesideBalance } from '../../effects/GainNumbers';
import { zIndex2Level2 } from '../../effects/heights';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import type { SeatPiranha } from './SeatPiranha';
import { PILE_GOES, piranhaAt, sizeAt } from './seats';

/** Width of the coin that stands for the pile. */
const SIZE = 52;
/** Seconds for which it hops out of the cannon, and in which the thief then swims off with it: both leave the seat at once. */
export const COIN_HOPS = 0.3;
export const COIN_SWIMS = 0.5;
/** Seconds of its flight to whoever gets it. */
const FLIES = 0.5;

export class PiranhaGold extends MyComponent {
  private thief?: Node;
  /** Where the thief has snapped it, and for how many seconds he has had it. */
  private snapped: Point = { x: 0, y: 0 };
  private had = 0;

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

  /** Is among the fish from now on, behind the thief's teeth; both swim in front of the big piranha. */
  settle() {
    const { node } = this;
    const thief = piranhaAt(FishLayer.instance, this.position);
    if (!thief?.parent) return;
    moveInto(thief.parent, node, thief.zIndex - 1);
    this.thief = thief;
    this.snapped = { x: node.x, y: node.y };
  }

  /** The thief swims off with it, and takes it along wherever he goes. */
  override lateUpdate(dt: number) {
    const fish = this.thief?.live && (this.thief.get(Fish) as SeatPiranha);
    if (!fish || fish.isDie) return;
    this.had += dt;
    const part = sineInOut(Math.min(1, this.had / COIN_SWIMS));
    const { x, y } = fish.goldAt();
    const { opacity } = fish.fishNode;
    this.node.at(lerp(this.snapped.x, x, part), lerp(this.snapped.y, y, part), { opacity });
  }

  private flyTo(owner: number, score = 0) {
    const { node } = this;
    this.thief = undefined;
    moveInto(this.hub.effectNode2, node.place({ opacity: 255 }), zIndex2Level2);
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

/** Gold pops out at `from`, and the piranha at that place takes it. */
export function showPiranhaGold(hub: EffectLayer, from: Point, position: number) {
  const coin = new Sprite(PackManager.loadPropSpriteFrame(ITEM.gold), [SIZE, SIZE]);
  const gold = coin.addComponent(new PiranhaGold(hub, position));
  hub.effectNode2.put(coin.at(from.x, from.y, { scale: 0.1, z: zIndex2Level2 }));
  const out = parallel(jumpBy(COIN_HOPS, 0, 60, 50), scaleTo(COIN_HOPS, 1.2));
  const settles = call(() => gold.settle());
  coin.run(sequence(out, settles, scaleTo(COIN_SWIMS, sizeAt(position))));
}
