// The button of the crazy fire skill: shots count two or four times. Meanwhile its controls replace the bar of skills.

import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { BulletLayer } from '../shots/BulletLayer';
import type { BulletProgress } from './BulletProgress';
import { SkillBase } from './SkillBase';

declare module '#engine/events' {
  interface Payloads {
    RAGE_SKILL_EVENT: [chairId: number];
    RAGE_SKILL_DOWN: [chairId: number];
    PIRANHA_SKILLCRAZY_CD: [];
    CRAZY_BULLET_DOUBLE: [];
    CRAZY_BULLET_FOUR: [];
    RAGE_SKILL_PAUSE: [];
  }
}

/** Name of the mark on the chosen control. */
const CHOSEN = 'bugp_rage_s';

export class RageSkill extends SkillBase {
  override skillId = GameUtil.CRAZY_SKILL;
  /** The controls: pause, double and quadruple. */
  readonly rageNode!: Node;
  readonly pauseBtn!: Node;
  readonly doubleBtn!: Node;
  readonly quadrupleBtn!: Node;
  /** What is left of crazy fire. */
  readonly downProgress!: BulletProgress;
  /** Mark for free uses. */
  readonly freeNode!: Node;
  private freeCount = 0;
  /** The control that was chosen last, besides the pause. */
  private clickType: 'double' | 'quadruple' = 'double';

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SKILL_CRAZY_START, this.begin);
    this.regEvent(ConstantVals.RAGE_SKILL_PAUSE, () => this.mark(this.pauseBtn));
    this.regEvent(`FREE_GUN${GameUtil.instance.myChairId}`, this.refresh);
  }

  override onDestroy() {
    this.rageNode.destroy();
    super.onDestroy();
  }

  /** Free uses in a contest. The button shows them at its next refresh. */
  setFree(count: number) {
    this.freeCount = count;
  }

  override refresh() {
    super.refresh();
    if (BulletLayer.instance?.isFreeBullet) this.mask.active = true; // a won gun has no crazy fire
    if (room.checkEightArena()) this.node.active = false;
    this.freeNode.active = room.checkAllPeopleArena();
    if (!this.freeNode.active) return;
    this.itemNum.text = this.freeCount;
    this.itemNum.active = true;
    this.secondIcon.active = this.secondNum.active = this.tooDear.active = false;
  }

  override btnClickListener() {
    // no words: a box would hide the sea while the gun's seconds run
    if (BulletLayer.instance.isFreeBullet) return AudioManager.instance.playEffect(AudioManager.SKILL_CD);
    bus.emit(ConstantVals.EMIT_FIRE);
    const isFree = room.checkAllPeopleArena() && this.freeCount > 0;
    if (isFree && !this.coolDown.checkCD()) {
      bus.emit(ConstantVals.HIDE_BATTERY_PANEL);
      this.use();
    } else {
      super.btnClickListener();
    }
    const { SKILL_CD, RAGE_ACT } = AudioManager;
    AudioManager.instance.playEffect(this.coolDown.checkCD() ? SKILL_CD : RAGE_ACT);
  }

  // ── while crazy fire is on ──

  private begin() {
    if (room.checkArena()) {
      this.freeCount = Math.max(0, this.freeCount - 1);
      this.refresh();
    } else {
      this.showControls();
    }
    bus.emit(ConstantVals.RAGE_SKILL_EVENT, GameUtil.instance.myChairId);
    bus.emit(ConstantVals.STOP_AUTO_SKILL);
    this.goOn();
  }

  private showControls() {
    const { bar, rageNode } = this;
    bar.active = false;
    bar.parent!.put(rageNode.place({ active: true }));
  }

  /** The bar that this button belongs to. The controls stand in its place. */
  private get bar() {
    return this.node.parent!;
  }

  protected override rest(seconds: number) {
    super.rest(seconds);
    this.downProgress.init(seconds);
  }

  protected override finishCD() {
    super.finishCD();
    if (!room.checkArena()) {
      this.rageNode.active = false;
      this.bar.active = true;
    }
    bus.emit(ConstantVals.RAGE_SKILL_DOWN, GameUtil.instance.myChairId);
  }

  // ── the controls ──

  private mark(chosen: Node) {
    for (const button of [this.pauseBtn, this.doubleBtn, this.quadrupleBtn]) {
      button.find(CHOSEN)!.active = button === chosen;
    }
  }

  pause() {
    if (this.pauseBtn.find(CHOSEN)!.active) this.goOn();
    else bus.emit(ConstantVals.RAGE_SKILL_PAUSE);
  }

  double() {
    this.clickType = 'double';
    this.mark(this.doubleBtn);
    bus.emit(ConstantVals.CRAZY_BULLET_DOUBLE);
  }

  /** Not while the piranha is coming: then only double shots are allowed. */
  quadruple() {
    if (this.isPiranhaComing) return bus.emit(ConstantVals.PIRANHA_SKILLCRAZY_CD);
    this.clickType = 'quadruple';
    this.mark(this.quadrupleBtn);
    bus.emit(ConstantVals.CRAZY_BULLET_FOUR);
  }

  private goOn() {
    if (this.clickType === 'double' || this.isPiranhaComing) this.double();
    else this.quadruple();
  }

  protected override recvPiranhaComing(isComing: boolean) {
    super.recvPiranhaComing(isComing);
    if (isComing && GameUtil.instance.isInRageTime) this.double();
  }
}
