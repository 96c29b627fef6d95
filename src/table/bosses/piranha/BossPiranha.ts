// The big piranha in the sea. It speaks in a bubble.
import { bus } from '../../../engine/events';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { spin } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;

  override subStart() {
    bus.on('PiranhaPopup', this.speak, this);
    bus.on('hidePiranhaPopup', this.hush, this);
  }

  override onDestroy() {
    bus.offTarget(this);
    super.onDestroy();
  }

  private speak(words: string, seconds: number) {
    this.popupLabel.text = words;
    this.popupNode.active = true;
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, seconds);
  }

  private readonly hush = () => {
    this.popupNode.active = false;
  };

  override die() {
    bus.emit('hidePiranhaPopup');
    spin(this);
  }
}
