// Shows what the player has bought, and how much is missing to the next VIP level. If he has reached one, congratulations
// follow.

import { allOfWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { fullCountOf } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import { closeOwnView } from '#core/popups/BgLayer';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { vipRoad } from './vip/vipRoad';

export type Gain = readonly [item: number, count: number];
/** What was bought, what runs when the player has closed the pop-up, and whether he has reached a new VIP level. */
export type SuccessData = readonly [gains: readonly Gain[], onClose: () => void, rises: boolean];

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    RechargeSuccessLayer: SuccessData;
    VIPLevelLayer: SuccessData;
  }
}

/** The distance from one item to the next. */
const STEP = 170;
/** From this count on, it is written in units of ten thousand, but never rounded: it has been paid for. */
const MANY = 1_000_000;
/** The clip stops at its event, and goes on from `goesOn` when the player has tapped OK. In seconds. */
export const CLIP = { waits: 1.1, goesOn: 3.22, length: 3.33 } as const;

const { VIPLevelLayer } = ViewConstantVals;

/**
 * The opacity of the shade behind the congratulations. They have no ground of their own, and the words of a shop would shine
 * through the usual shade.
 */
const NIGHT = 225;

/** Its clip calls the methods of this component, which is on the same node. */
export class RechargeSuccessNode extends Component {
  stopAnim() {
    this.node.get(Animation)!.paused = true;
  }
}

export class RechargeSuccess extends MyComponent {
  readonly itemPrefab!: Prefab<PropPrefab>;
  /** The clip of the whole pop-up: it appears, waits for the player, and leaves. */
  readonly animNode!: Animation;
  readonly itemsNode!: Node;
  readonly nextLvNode!: Node;
  readonly nextLvLabel!: Label;
  private isLeaving = false;

  override onLoad() {
    super.onLoad();
    const [gains] = dataOf<SuccessData>(this);
    const road = vipRoad();
    this.nextLvNode.active = !!road;
    if (road) this.nextLvLabel.text = Language.lang('recharge_nextVip', '', [road.missing, road.level + 1]);
    gains.forEach(([item, count], i) => {
      const cell = this.itemPrefab().show(item, count);
      const isLong = count >= MANY && !PlayerData.checkFishScore(item);
      cell.count.text = isLong ? allOfWan(count) : fullCountOf(item, count);
      this.itemsNode.put(cell.node.at(STEP * (i - (gains.length - 1) / 2), 0));
    });
    this.animNode.on('finished', () => this.goOn(), this);
    this.animNode.play();
  }

  /** Called by the OK button. */
  playSecond() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.animNode.play('recharge_success', CLIP.goesOn);
  }

  sureBtnEvent() {
    this.playSecond();
  }

  private goOn() {
    const [gains, onClose, rises] = dataOf<SuccessData>(this);
    // if the new gold has opened a room, the guide offers that first
    const sure = () => {
      const isTaken = bus.offer(ConstantVals.TRIGGER_JUMP_SCENE, onClose, null);
      if (!isTaken) onClose?.();
    };
    closeOwnView(this, undefined, true);
    if (rises) PopLayerManager.popView(VIPLevelLayer, [gains, sure, rises], undefined, NIGHT);
    else sure();
  }
}
