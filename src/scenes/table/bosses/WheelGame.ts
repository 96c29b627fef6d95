// Prize wheels of bosses. The winner starts a wheel, or it starts by itself after a while. It stops at the number that
// the server has decided.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import type { Button } from '#engine/button';
import { Component } from '#engine/component';
import { backOut, type Ease } from '#engine/ease';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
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
  /** The sound for each field that passes the pointer. */
  readonly tick: string;
}

/**
 * Turns a ring until the pointer is at the field with this number (or at the first field if there is none). Resolves
 * when the ring has stopped.
 */
export function turnTo(ring: WheelRing, value: number, { seconds, turns, ease, tick }: Turning) {
  const field = ring.fields.findIndex((one) => one instanceof Label && Number.parseFloat(one.text) === value);
  const ticks = ring.addComponent(new Ticks(ring.fields.length, tick));
  return new Promise<void>((stands) => {
    const stop = () => {
      ring.removeComponent(ticks);
      stands();
    };
    ring.spinTo(Math.max(0, field), seconds, stop, { turns, ease });
  });
}

/** Least milliseconds between two ticks. */
const TICKS_EVERY = 45;

/** Plays a tick for each field that passes the pointer. */
class Ticks extends Component {
  private last = Number.NaN;
  private tickedAt = 0;

  constructor(
    private readonly fields: number,
    private readonly sound: string,
  ) {
    super();
  }

  override update() {
    const field = Math.round((this.node.angle * this.fields) / 360);
    const now = platform.ticks();
    if (field === this.last || now - this.tickedAt < TICKS_EVERY) return;
    this.last = field;
    this.tickedAt = now;
    AudioManager.instance.playEffect(this.sound);
  }
}
