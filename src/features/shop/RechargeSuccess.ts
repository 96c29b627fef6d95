// What a purchase has brought, and how far the next VIP level still is. A player who has risen is congratulated afterwards.

import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { dataOf } from '../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import type { PropPrefab } from '../../core/popups/PropPrefab';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { Animation } from '../../engine/clips';
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';
import type { Prefab } from '../../engine/prefab';
import type { Label } from '../../engine/text/label';
import { vipRoad } from './vip/vipRoad';

export type Gain = readonly [item: number, count: number];
/** `onClose` runs when the player has seen it all; `rises` when the purchase has brought a new VIP level. */
export type SuccessData = readonly [gains: readonly Gain[], onClose: () => void, rises: boolean];

declare module '../../core/popups/ViewConstantVals' {
  interface ViewData {
    RechargeSuccessLayer: SuccessData;
    VIPLevelLayer: SuccessData;
  }
}

/** From the middle of one thing to the next. */
const STEP = 170;
/** From here on, counts are told in ten thousands. */
const MANY = 1_000_000;
/** The clip waits at its event; after the player's OK it goes on from here. Seconds. */
export const CLIP = { waits: 1.1, goesOn: ((58 / 60) * 10) / 3, length: 10 / 3 } as const;

const { RechargeSuccessLayer, VIPLevelLayer } = ViewConstantVals;

/** A new VIP level has no ground of its own: the words of a shop below would shine through the usual shade. */
const NIGHT = 225;

/** Lives beside the clip, which calls it. */
export class RechargeSuccessNode extends Component {
  stopAnim() {
    this.node.get(Animation)!.paused = true;
  }
}

export class RechargeSuccess extends MyComponent {
  readonly itemPrefab!: Prefab<PropPrefab>;
  /** Its clip is the pop-up: it comes, waits for the player, and leaves. */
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
      if (count < MANY) cell.count.text = count;
      this.itemsNode.put(cell.node.at(STEP * i - (STEP / 2) * gains.length + STEP / 2, 0));
    });
    this.animNode.on('finished', () => this.goOn(), this);
    this.animNode.play();
  }

  /** The OK button. */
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
    // a room that has opened with the new gold is offered first
    const sure = () => bus.offer(ConstantVals.TRIGGER_JUMP_SCENE, onClose, null) || onClose?.();
    PopLayerManager.closeView(RechargeSuccessLayer, null, true);
    if (rises) PopLayerManager.popView(VIPLevelLayer, [gains, sure, rises], undefined, NIGHT);
    else sure();
  }
}
