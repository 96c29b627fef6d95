// The big piranha in the sea. It speaks in a speech bubble.
import { bus } from '../../../../engine/events';
import { clamp } from '../../../../engine/geometry';
import type { Node } from '../../../../engine/node';
import type { Label } from '../../../../engine/text/label';
import { spin } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

declare module '../../../../engine/events' {
  interface Payloads {
    hidePiranhaPopup: [];
  }
}

/**
 * Distance between the piranha and its speech bubble, and the area in which the bubble stays: clear of the buttons at
 * the sides, and of the cannons and bars at the upper edge.
 */
const BESIDE = 152;
const [LEFT, RIGHT, TOP] = [250, 590, 480];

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

  /** Keeps the speech bubble readable: near the surface, it is below the piranha. */
  override update() {
    if (!this.popupNode.active) return;
    const { x, y } = this.node;
    this.popupNode.at(clamp(x, LEFT, RIGHT) - x, y + BESIDE > TOP ? -BESIDE : BESIDE);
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
