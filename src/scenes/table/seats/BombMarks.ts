// Shows the bomb that is ready at a seat: a warhead sits on the barrel, a nuclear bomb takes the cannon's place. The
// player can put his own bomb away. However the bomb ends, the cannon comes back.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { call, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { LEFT_SEAT } from '../panel/skillOrder';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { BulletLayer } from '../shots/BulletLayer';
import type { NuclearMark } from './NuclearMark';
import type { SeatCannon } from './SeatCannon';
import type { WarheadMark } from './WarheadMark';

interface OfSeat {
  readonly chairId: number;
}
interface Skill {
  readonly id: string;
}

/** How high the nuclear bomb stands above the foot of the cannon. */
const NUCLEAR_HEIGHT = 80;
/** How far along the barrel the warhead sits. */
const WARHEAD_HEIGHT = 96;
/** Seconds in which a dropped nuclear bomb shrinks away. */
const SHRINKS = 0.5;

export class BombMarks extends MyComponent {
  readonly boomEffect!: Prefab<NuclearMark>;
  readonly normalBullet!: Prefab<WarheadMark>;
  /** Button that puts the player's own bomb away. */
  readonly cancelNode!: Node;
  /** Created for the first bomb, and used again for the next ones. */
  private boomNode?: NuclearMark;
  private normalBulletNode?: WarheadMark;
  private cannon!: SeatCannon;

  private get isOwn() {
    return isOwn(this.cannon.chairId);
  }

  init(cannon: SeatCannon) {
    this.cannon = cannon;
    const { chairId } = cannon;
    const isHere = (one: OfSeat) => one.chairId === chairId;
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
    if (this.isOwn) {
      // the side without other buttons
      if (FishUtil.getRelativeChairId(chairId) === LEFT_SEAT) this.cancelNode.x *= -1;
      this.regEvent(ConstantVals.FISH_BOMB, this.playFishBomb);
      this.regEvent(ConstantVals.FINISH_BOMB, (_: unknown, drop: OfSeat) => isHere(drop) && this.showCancel(false));
    }
    this.tellWaiting(cannon.seat!.bombSkill);
  }

  /** A bomb that was ready before the player sat down, or came back to his own seat. */
  private tellWaiting(id: string) {
    if (!id) return;
    if (id !== GameUtil.BOMB_SKILL) bus.emit(ConstantVals.NORMAL_BOMB, { id }, this.cannon.chairId);
    else if (this.isOwn) bus.emit(ConstantVals.FISH_BOMB, { id });
    else this.playBoomNode();
  }

  // ── the nuclear bomb ──

  /** The player's own is ready. */
  private playFishBomb() {
    this.playBoomNode();
  }

  private playBoomNode() {
    const { cannon } = this;
    if (!this.boomNode) {
      this.boomNode = cannon.risingNode.put(this.boomEffect());
      this.boomNode.node.zIndex = -1; // the multiple stays readable
      this.boomNode.init(cannon.chairId);
    }
    const { node } = this.boomNode;
    node.stop();
    node.at(0, NUCLEAR_HEIGHT, { scale: 1, active: true });
    cannon.figure.active = false;
    this.refreshCancelNode();
  }

  private boomBomb() {
    this.boomNode?.node.run(
      sequence(
        scaleTo(SHRINKS, 0),
        call(() => this.clearBomb()),
      ),
    );
  }

  private clearBomb() {
    this.boomNode?.node.stop();
    if (this.boomNode) this.boomNode.node.active = false;
    this.cannon.figure.active = true;
    this.refreshCancelNode();
  }

  // ── the warhead ──

  private normalBomb({ id }: Skill) {
    const { barrel } = this.cannon.figure;
    this.normalBulletNode ??= barrel.put(this.normalBullet());
    this.normalBulletNode.node.at(0, WARHEAD_HEIGHT, { active: true });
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
