// The skills that are over as soon as they have begun: they call somebody, or arm the cannon with a bomb.
import { GameUtil } from '../../../core/player/GameUtil';
import { FishLayer } from '../sea/FishLayer';
import { notice, refuseHere } from './paying';
import { SkillBase } from './SkillBase';

/** The lamp, from which a golden fish comes: not while a great boss is there. */
export class LightSkill extends SkillBase {
  override skillId = GameUtil.LAMP_SKILL;

  override btnClickListener() {
    if (FishLayer.instance.hasLampStopper()) this.refuse(refuseHere);
    else super.btnClickListener();
  }
}

/** The horn that calls the piranha. */
export class FishSkill extends SkillBase {
  override skillId = GameUtil.FISH_SKILL;
}

/** The nuclear bomb: one bomb at a time. */
export class FishBoom extends SkillBase {
  override skillId = GameUtil.BOMB_SKILL;

  override btnClickListener() {
    if (GameUtil.instance.isNormalTime) this.refuse(() => notice('bulletItem_use'));
    else super.btnClickListener();
  }
}
