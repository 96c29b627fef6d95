// A skill that can use itself again as soon as it may: the player holds its button for a second, and presses it once more to
// end that.
import { call, delay, sequence } from '../../../engine/motion';
import { clicks } from '../../../ui';
import { SkillBase } from './SkillBase';

const HOLD = 1;
/** Tag of the motion that waits for it. */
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
    this.node.run(sequence(delay(HOLD), call(held)), HOLDING);
  }

  /** Let go before the second is over, it is used once. A finger that slips off has pressed it, too. */
  autoStopUseSkill() {
    this.node.scaleY = 1;
    if (!this.node.moves(HOLDING)) return;
    this.node.stop(HOLDING);
    this.btnClickListener();
  }
}
