// The big piranha in the sea. It speaks in a speech bubble.
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { Fish } from '../../sea/Fish';

/** How far above or below the piranha its speech bubble is. */
const BUBBLE_AWAY = 152;
/** Where the middle of the bubble may be: clear of the buttons at the sides, and of the cannons and bars at the upper edge. */
const BUBBLE_AREA = { left: 250, right: 890, top: 480 };

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;

  override subStart() {
    bus.on('PiranhaPopup', this.speak, this);
  }

  /** Keeps the speech bubble readable: near the surface, it is below the piranha. */
  override update() {
    if (!this.popupNode.active) return;
    const { x, y } = this.node;
    const { left, right, top } = BUBBLE_AREA;
    const isBelow = y + BUBBLE_AWAY > top;
    this.popupNode.at(clamp(x, left, right) - x, isBelow ? -BUBBLE_AWAY : BUBBLE_AWAY);
  }

  private speak(words: string, seconds: number) {
    if (this.isDie) return;
    this.popupLabel.text = words;
    this.popupNode.active = true;
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, seconds);
  }

  private readonly hush = () => {
    this.popupNode.active = false;
  };

  override deadAnimation(...death: Parameters<Fish['deadAnimation']>) {
    this.hush();
    super.deadAnimation(...death);
  }
}
