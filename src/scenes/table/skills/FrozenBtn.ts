// The button of the freeze skill, which stops all fish. It can't be used during a chain of lightning or a hunt.

import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { BulletLayer } from '../shots/BulletLayer';
import { HeldSkill } from './HeldSkill';
import { notice, refuseHere } from './paying';

declare module '#engine/events' {
  interface Payloads {
    FINISHED_FROZEN_ANIM: [];
    FROZEN_SKILL_DOWN: [];
  }
}

/** The hunts for the pirate and for the cook in contests: the events that start and end each, and the refusal. */
const HUNTS = [
  [ConstantVals.START_GOLD_TASK, ConstantVals.STOP_GOLD_TASK, 'GoldTask_err'],
  [ConstantVals.START_CHEF_TASK, ConstantVals.STOP_CHEF_TASK, 'ChefTask_err'],
] as const;

export class FrozenBtn extends HeldSkill {
  override skillId = GameUtil.FROZEN_SKILL;
  /** Hunts that are going on. */
  private readonly hunts = new Set<string>();

  override onLoad() {
    super.onLoad();
    for (const [start, stop, words] of HUNTS) {
      this.regEvent(start, () => this.hunts.add(words));
      this.regEvent(stop, () => this.hunts.delete(words));
    }
    this.regEvent(ConstantVals.SKILL_FROZEN_START, () =>
      bus.emit(ConstantVals.FROZEN_SKILL_EVENT, this.row?.cd ?? 0, GameUtil.instance.myChairId),
    );
  }

  override btnClickListener() {
    const [hunt] = this.hunts;
    if (BulletLayer.instance.isElectricityCatching) return this.refuse(refuseHere);
    if (hunt) return this.refuse(() => notice(hunt, true));
    super.btnClickListener();
    if (this.coolDown.checkCD()) AudioManager.instance.playEffect(AudioManager.SKILL_CD);
  }

  protected override finishCD() {
    bus.emit(ConstantVals.FINISHED_FROZEN_ANIM);
    super.finishCD();
    bus.emit(ConstantVals.FROZEN_SKILL_DOWN); // Spare: nobody listens
  }
}
