// Skills that are over as soon as they have begun: they call a fish, or make a bomb ready.
import { Language } from '#core/base/Language';
import { GameUtil } from '#core/player/GameUtil';
import { openBox } from '#core/popups/messageBox';
import { FishLayer } from '../sea/FishLayer';
import { isHaveDragonKing } from '../sea/findFish';
import { notice } from './paying';
import { SkillBase } from './SkillBase';

/** The lamp, which calls a golden fish. It can't be used while the big boss of the room is there. */
export class LightSkill extends SkillBase {
  override skillId = GameUtil.LAMP_SKILL;

  override btnClickListener() {
    if (!isHaveDragonKing(FishLayer.instance.fishArray)) return super.btnClickListener();
    this.refuse(() => openBox({ text: Language.lang('lamp_Error'), isSingle: true, hasCross: true }));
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
