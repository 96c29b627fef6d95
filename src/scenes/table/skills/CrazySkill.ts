// Fires for the player in crazy fire: each shot costs and hits like two or four, as he has chosen.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { SkillLoop } from './SkillLoop';

export class CrazySkill extends SkillLoop {
  protected gold = 2;
  protected readonly shoots = ConstantVals.CRAZY_BULLET_FIRE;
  private _pause = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.RAGE_SKILL_EVENT, this.play);
    this.regEvent(ConstantVals.RAGE_SKILL_DOWN, this.end);
    this.regEvent(ConstantVals.RAGE_CLICK_FISH, this.clickFish);
    this.regEvent(ConstantVals.CRAZY_BULLET_DOUBLE, () => this.fireBy(2));
    this.regEvent(ConstantVals.CRAZY_BULLET_FOUR, () => this.fireBy(4));
    this.regEvent(ConstantVals.RAGE_SKILL_PAUSE, () => {
      this._pause = true;
      this.hideLine();
    });
    this.regEvent(ConstantVals.NOTICE_GATLING_START, this.hideLine);
    this.regEvent(ConstantVals.CRAZY_OTHER_STOP, this.endOther);
  }

  /** The clock runs on in a pause, so that the first shot after it comes at once. */
  protected get frame() {
    return this._pause ? Number.POSITIVE_INFINITY : 0.2;
  }

  private fireBy(shots: number) {
    this.gold = shots;
    if (this._pause) this.showLine();
    this._pause = false;
  }

  protected override isHeld() {
    return super.isHeld() || this.shots.isFreeBullet;
  }

  override end() {
    super.end();
    this._pause = false;
  }

  /** Crazy fire of another seat is over. */
  private endOther(chairId: number) {
    bus.emit(`${ConstantVals.REMOVE_GUIDE_LINE}${chairId}`);
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
  }
}
