// Prize wheels of bosses. The winner starts a wheel with a tap, or it starts by itself after a while. It stops at the number that
// the server has decided; another tap brings that sooner.

import { MyComponent } from '#core/base/MyComponent';
import { speciesWith } from '#core/fish/species';
import { wheelPairs } from '#core/fish/wheelPairs';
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
import { multipleOf, rangeOf } from '../rank';
import { factorOf } from '../sea/caught';
import { HURRIES, isMeant } from './hurry';
import { multipleText } from './wheelHeart';

const WHEELS = speciesWith('wheels');
/** What the wheels of a boss can give together in this room. */
const pairsOf = (type: number) => wheelPairs(WHEELS[type]!, rangeOf(type));

/** The fields of his wheel of multiples: only those with which he can pay. */
export const multiplesOf = (type: number) => [...new Set(pairsOf(type).map(({ multiple }) => multiple))];

/** The most that the game of a boss pays: it is less than he can pay if his shields have a part in that. */
export const mostInGame = (type: number) =>
  WHEELS[type] ? Math.max(...pairsOf(type).map(({ total }) => total)) : multipleOf(type);

export class WheelGame extends MyComponent {
  readonly startBtn!: Button;
  /** Replaces the start button in the middle of the wheel. */
  readonly heart!: Node;
  /** The multiple so far, in the heart. */
  readonly hubLabel!: Label;
  private begin = () => {};
  private rate = 1;
  protected readonly pace = () => this.rate;

  override onLoad() {
    super.onLoad();
    this.node.on('watchstart', this.tapped, this);
  }

  private tapped() {
    if (!isMeant()) return;
    const waits = this.startBtn.interactable; // anywhere is as good as on the button
    if (waits) this.begin();
    else this.rate = HURRIES;
  }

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

  /**
   * Turns a ring until the pointer is at the field with this number. If there is none, the first field gets it. Resolves when the ring has
   * stopped.
   */
  protected turnTo(ring: WheelRing, value: number, { seconds, tick, ...look }: Turning) {
    const { fields } = ring;
    const found = fields.findIndex((one) => one instanceof Label && Number.parseFloat(one.text) === value);
    const [first] = fields;
    if (found < 0 && first instanceof Label) first.text = value;
    const ticks = ring.addComponent(new Ticks(fields.length, tick));
    return new Promise<void>((stands) => {
      const stop = () => {
        ring.removeComponent(ticks);
        stands();
      };
      ring.spinTo(Math.max(0, found), seconds, stop, { ...look, pace: this.pace });
    });
  }

  /** The factors that can follow the multiple of this prize. */
  protected factorsAfter({ fish }: Prize) {
    const following = pairsOf(fish.fishType).filter(({ multiple }) => multiple === fish.fishExtraMul);
    return new Set([factorOf(fish), ...following.map(({ factor }) => factor)]);
  }

  protected tellMultiple(multiple: number | '?') {
    this.startBtn.node.active = false;
    this.hubLabel.text = multiple === '?' ? multiple : multipleText(multiple);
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
