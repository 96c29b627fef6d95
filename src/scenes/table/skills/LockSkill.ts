// Fires for the player while the lock is on, shot after shot at one fish.
import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { SkillLoop } from './SkillLoop';

export class LockSkill extends SkillLoop {
  protected readonly gold = 1;
  protected readonly shoots = ConstantVals.LOCK_BULLET_FIRE;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.LOCK_SKILL_EVENT, this.play);
    this.regEvent(ConstantVals.LOCK_SKILL_DOWN, this.end);
    this.regEvent(ConstantVals.LOCK_CLICK_FISH, this.clickFish);
  }

  protected get frame() {
    return this.shots.touchFireInterval;
  }

  override play() {
    super.play();
    this.showLine();
  }

  /** Crazy fire has priority over the lock, except with the free gun, which can't use crazy fire. */
  protected override isHeld() {
    return super.isHeld() || (GameUtil.instance.isInRageTime && !this.shots.isFreeBullet);
  }
}
