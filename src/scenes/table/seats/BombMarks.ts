// Bombs that wait at a seat: a warhead sits on the barrel, the nuclear bomb takes its place. The own ones can be put away.
// However a bomb leaves the seat, the cannon is back.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { GameUtil } from '../../../core/player/GameUtil';
import { call, scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { BulletLayer } from '../shots/BulletLayer';
import type { Battery } from './Battery';
import type { BatteryNBomb } from './BatteryNBomb';
import type { BatteryNormalBoom } from './BatteryNormalBoom';

interface OfSeat {
  readonly chairId: number;
}
interface Skill {
  readonly id: string;
}

/** Where the bombs stand: above the foot of the cannon, and at the mouth of its barrel. */
const [STANDS, MOUTH] = [80, 96];
/** Seconds in which a nuclear bomb leaves the seat. */
const LEAVES = 0.5;

export class BombMarks extends MyComponent {
  readonly boomEffect!: Prefab<BatteryNBomb>;
  readonly normalBullet!: Prefab<BatteryNormalBoom>;
  /** Puts the own bomb away. */
  readonly cancelNode!: Node;
  /** Made for the first bomb, and kept for the next. */
  private boomNode?: BatteryNBomb;
  private normalBulletNode?: BatteryNormalBoom;
  private battery!: Battery;

  private get isOwn() {
    return isOwn(this.battery.chairId);
  }

  init(battery: Battery) {
    this.battery = battery;
    const { chairId } = battery;
    const isHere = (one: OfSeat) => one.chairId === chairId;
    this.showWaiting(battery.batteryInfo!.bombSkill);
    this.regEvent(ConstantVals.FISH_BOMB_OTHER, (skill: OfSeat) => isHere(skill) && this.playBoomNode());
    this.regEvent(ConstantVals.BOOM_BOMB, (_: unknown, drop: OfSeat) => isHere(drop) && this.boomBomb());
    this.regEvent(
      ConstantVals.NORMAL_BOMB,
      (skill: Skill, chair: number) => chair === chairId && this.normalBomb(skill),
    );
    for (const event of [ConstantVals.FINISH_NORMAL_BOMB, ConstantVals.FINISH_NORMAL_BOMB_OTHER]) {
      this.regEvent(event, (hit: OfSeat) => isHere(hit) && this.finishNormalBomb());
    }
    this.regEvent(ConstantVals.CANCEL_EQUIP_STATE, (cancel: OfSeat) => isHere(cancel) && this.recvEquipState());
    if (!this.isOwn) return;
    // on the side that is free of other buttons
    if (FishUtil.getRelativeChairId(chairId) === 1) this.cancelNode.x *= -1;
    this.regEvent(ConstantVals.FISH_BOMB, this.playFishBomb);
    this.regEvent(ConstantVals.FINISH_BOMB, (_: unknown, drop: OfSeat) => isHere(drop) && this.showCancel(false));
    this.regEvent(ConstantVals.BOMB_END, (drop: OfSeat) => isHere(drop) && this.endBomb());
  }

  /** One that was there before this player came. */
  private showWaiting(id: string) {
    if (id === GameUtil.BOMB_SKILL) this.playBoomNode();
    else if (id) this.normalBomb({ id });
  }

  // ── the nuclear bomb ──

  private playFishBomb() {
    this.battery.checkBomb = true;
    this.playBoomNode();
  }

  private playBoomNode() {
    const { battery } = this;
    if (!this.boomNode) {
      this.boomNode = battery.batteryNode.put(this.boomEffect());
      this.boomNode.node.zIndex = -1; // the multiple stays readable
      this.boomNode.init(battery.chairId);
    }
    const { node } = this.boomNode;
    node.stop();
    node.at(0, STANDS, { scale: 1, active: true });
    battery.barrel.active = false;
    this.refreshCancelNode();
  }

  private boomBomb() {
    this.boomNode?.node.run(
      sequence(
        scaleTo(LEAVES, 0),
        call(() => this.clearBomb()),
      ),
    );
  }

  private clearBomb() {
    this.boomNode?.node.stop();
    if (this.boomNode) this.boomNode.node.active = false;
    this.battery.barrel.active = true;
    this.refreshCancelNode();
  }

  private endBomb() {
    this.battery.checkBomb = false;
  }

  // ── the warhead ──

  private normalBomb({ id }: Skill) {
    const { barrel } = this.battery.barrel;
    this.normalBulletNode ??= barrel.put(this.normalBullet());
    this.normalBulletNode.node.at(0, MOUTH, { active: true });
    this.normalBulletNode.play(id);
    barrel.run(sequence(scaleTo(0.01, 0), scaleTo(0.1, 1)));
    this.refreshCancelNode();
  }

  private finishNormalBomb() {
    if (this.normalBulletNode) this.normalBulletNode.node.active = false;
    this.refreshCancelNode();
  }

  // ── putting it away ──

  cancelNodeListener() {
    BulletLayer.instance.bombs.cancel();
  }

  private recvEquipState() {
    this.endBomb();
    this.finishNormalBomb();
    this.clearBomb();
  }

  private refreshCancelNode() {
    this.showCancel(!!this.boomNode?.node.active || !!this.normalBulletNode?.node.active);
  }

  private showCancel(isShown: boolean) {
    this.cancelNode.active = isShown && this.isOwn;
  }
}
