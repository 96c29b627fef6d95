// A button that springs back as soon as the finger leaves it, always to its natural height.
// Spare: nothing in the game uses it at present.
import { type Touch, touches } from '#engine/touch';
import { CustomBtn3 } from '#ui/press';

export class CustomBtn2 extends CustomBtn3 {
  protected override readonly rest = 1;

  override onLoad() {
    super.onLoad();
    const leave = (touch: Touch) => touches.isOn(this.node, touch.point) || this.squash.release(this.rest);
    this.node.on('touchmove', leave, this);
  }
}
