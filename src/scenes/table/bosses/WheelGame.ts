// Prize wheels of bosses. The winner starts a wheel, or it starts by itself after a while. It stops at the number that
// the server has decided.

import { MyComponent } from '#core/base/MyComponent';
import type { Button } from '#engine/button';
import { backOut, type Ease } from '#engine/ease';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { Label } from '#engine/text/label';
import type { WheelRing } from '#ui/table';
import type { Prize } from '../effects/Prize';

export class WheelGame extends MyComponent {
  readonly startBtn!: Button;
  /** Replaces the start button in the middle of the wheel. */
  readonly heart!: Node;
  /** The multiple so far, in the heart. */
  readonly hubLabel!: Label;
  private begin = () => {};

  startBtnClick() {
    this.startBtn.interactable = false;
    this.begin();
  }

  /** Resolves when the player has started the wheel, or after so many seconds. */
  protected async started({ hub }: Prize, seconds: number) {
    await Promise.race([new Promise<void>((tapped) => (this.begin = tapped)), hub.pause(seconds)]);
    this.startBtn.interactable = false;
    this.tellMultiple('?');
  }

  protected tellMultiple(multiple: number | '?') {
    this.startBtn.node.active = false;
    this.hubLabel.text = multiple;
    this.heart.place({ active: true, scale: 0.3 }).run(scaleTo(0.35, 1, 1, backOut));
  }
}

interface Turning {
  readonly seconds: number;
  readonly turns: number;
  readonly ease: Ease;
}

/**
 * Turns a ring until the pointer is at the field with this number (or at the first field if there is none). Resolves
 * when the ring has stopped.
 */
export function turnTo(ring: WheelRing, value: number, { seconds, turns, ease }: Turning) {
  const field = ring.fields.findIndex((one) => one instanceof Label && Number.parseFloat(one.text) === value);
  return new Promise<void>((stands) => ring.spinTo(Math.max(0, field), seconds, stands, { turns, ease }));
}
