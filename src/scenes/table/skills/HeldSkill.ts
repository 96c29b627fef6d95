// A skill that can repeat itself after each cool-down. The player switches that on by holding the button for a second,
// and off by pressing it again.
import { call, delay, sequence } from '#engine/motion';
import { clicks } from '#ui';
import { SkillBase } from './SkillBase';

/** Seconds for which the button has to be held. */
const HELD_FOR = 1;
/** Tag of the motion that waits for them. */
const HOLDING = 2;

export abstract class HeldSkill extends SkillBase {
  override onLoad() {
    super.onLoad();
    this.node.on('touchstart', this.autoUseSkill, this);
    this.node.on('touchend', this.autoStopUseSkill, this);
    this.node.on('touchcancel', this.autoStopUseSkill, this);
  }

  autoUseSkill() {
    clicks.play(0);
    if (this.autoUse) {
      this.autoUse = false;
      return;
    }
    const held = () => {
      this.node.scaleY = 1;
      this.autoUse = true;
      if (!this.coolDown.checkCD()) this.btnClickListener();
    };
    this.node.scaleY = 0.85;
    this.node.run(sequence(delay(HELD_FOR), call(held)), HOLDING);
  }

  /**
   * If the finger leaves before the second is over, the skill is used once. That also holds for a finger that slips
   * off.
   */
  autoStopUseSkill() {
    this.node.scaleY = 1;
    if (!this.node.moves(HOLDING)) return;
    this.node.stop(HOLDING);
    this.btnClickListener();
  }
}
