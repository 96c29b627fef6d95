// Skills that are over as soon as they have begun: they call a fish, or make a bomb ready.
import { GameUtil } from '#core/player/GameUtil';
import { FishLayer } from '../sea/FishLayer';
import { notice, refuseHere } from './paying';
import { SkillBase } from './SkillBase';

/** The lamp, which calls a golden fish. It can't be used while certain bosses are in the sea. */
export class LightSkill extends SkillBase {
  override skillId = GameUtil.LAMP_SKILL;

  override btnClickListener() {
    if (FishLayer.instance.hasLampStopper()) this.refuse(refuseHere);
    else super.btnClickListener();
  }
}

/** The horn, which calls the piranha. */
export class FishSkill extends SkillBase {
  override skillId = GameUtil.FISH_SKILL;
}

/** The nuclear bomb. It can't be used while a warhead is ready. */
export class FishBoom extends SkillBase {
  override skillId = GameUtil.BOMB_SKILL;

  override btnClickListener() {
    if (GameUtil.instance.isNormalTime) this.refuse(() => notice('bulletItem_use'));
    else super.btnClickListener();
  }
}
