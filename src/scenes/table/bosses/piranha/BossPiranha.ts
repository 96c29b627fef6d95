// The big piranha in the sea. It speaks in a speech bubble.
import { backOut, sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { glow } from '#ui';
import { shower } from '#ui/table';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

declare module '#engine/events' {
  interface Payloads {
    hidePiranhaPopup: [];
  }
}

/** How far above or below the piranha its speech bubble is. */
const BUBBLE_AWAY = 152;
/** Where the middle of the bubble may be: clear of the buttons at the sides, and of the cannons and bars at the upper edge. */
const BUBBLE_AREA = { left: 250, right: 890, top: 480 };

/** The piranha swells, and flies around like a balloon without air while the gold that it has eaten pours out. */
const DEFLATING: Finale = {
  body: {
    scale: [
      [0, 1],
      [0.5, 1.4, backOut],
      [0.6, 1.25],
      [1.9, 0.12, sineIn],
    ],
    x: [
      [0.55, 0],
      [0.8, 210, sineOut],
      [1.05, 60],
      [1.3, -170],
      [1.6, 40],
      [1.9, 120],
    ],
    y: [
      [0.55, 0],
      [0.8, 60],
      [1.05, 190],
      [1.3, 90],
      [1.6, -60],
      [1.9, 40],
    ],
    angle: [
      [0, 0],
      [0.15, 10],
      [0.3, -10],
      [0.55, 0],
      [0.8, -60],
      [1.05, -190],
      [1.3, -330],
      [1.6, -520],
      [1.9, -760],
    ],
  },
  behind: () => [
    glow(260, '255,206,90', 1),
    new Node().add(shower({ what: 'coins', rate: 80, fountain: true, size: [0.4, 0.8] })),
  ],
  bursts: [[0.52, 170, 'gold']],
};

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;

  override subStart() {
    bus.on('PiranhaPopup', this.speak, this);
    bus.on('hidePiranhaPopup', this.hush, this);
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

  override die() {
    bus.emit('hidePiranhaPopup');
    perform(this, DEFLATING);
  }
}
