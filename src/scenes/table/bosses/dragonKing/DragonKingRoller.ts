// The dragon king's prize game: two wheels, one inside the other. The inner one gives a multiple, the outer one a
// factor for it. While they turn, the dragon king breathes fire at them, and each time more gold flies out.

import { AudioManager } from '#core/sound/AudioManager';
import { expoInOut, sineInOut } from '#engine/ease';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { factorOf } from '../../sea/caught';
import { turnTo, WheelGame } from '../WheelGame';
import type { FireBreather } from './FireBreather';
import { species } from './species';

/** Numbers on the inner and the outer ring. */
export const [MULTIPLES, FACTORS] = species.wheels;

/** Seconds until the wheels start by themselves. */
const STARTS_AFTER = 4.5;
const INNER = { seconds: 9, turns: -13, ease: expoInOut, tick: AudioManager.TURNTABLE_SCROLLING1 };
const OUTER = { seconds: 13, turns: -13, ease: sineInOut, tick: AudioManager.TURNTABLE_SCROLLING3 };
const READ = 1.6;

/** Seconds between two breaths, none of which may hide a result; by how many coins each brings more than the last. */
const BREATHES = 1.7;
const MORE = 7;
/** While the wheels turn, the player comes nearer, from this size on, and the light grows up to that. */
const FAR = 0.93;
const BRIGHT = 1.4;

/** Numbers on the outer ring. If the prize has a factor that is not among them, it replaces the first one. */
const generateDecimals = (factor: number) => (FACTORS.includes(factor) ? FACTORS : [factor, ...FACTORS.slice(1)]);

export class DragonKingRoller extends WheelGame {
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  /** The multiples that the prize is made of. */
  readonly label!: Label;
  readonly dragon!: FireBreather;
  /** The dragon and his wheel. */
  readonly view!: Node;
  readonly light!: Node;
  private coins = 0;

  override onLoad() {
    super.onLoad();
    this.view.scale = FAR;
  }

  private readonly breathe = () => {
    this.dragon.breathe();
    this.coins += MORE;
    this.gold.burst(this.coins);
  };

  /** Resolves when the player has seen the result. */
  async play(prize: Prize) {
    const { hub, fish } = prize;
    const [outerCircle, innerCircle] = this.wheel.rings as [Wheel['rings'][0], Wheel['rings'][0]];
    const factor = factorOf(fish);
    generateDecimals(factor).forEach((decimal, i) => void ((outerCircle.fields[i] as Label).text = decimal.toFixed(1)));
    await this.started(prize, STARTS_AFTER);
    this.breathe();
    this.schedule(this.breathe, BREATHES);
    this.view.run(scaleTo(OUTER.seconds, 1));
    this.light.run(scaleTo(OUTER.seconds, BRIGHT));
    const both = turnTo(outerCircle, factor, OUTER);
    await turnTo(innerCircle, fish.fishExtraMul, INNER);
    this.tellMultiple(fish.fishExtraMul);
    this.gold.burst(40);
    this.label.text = `${fish.fishExtraMul} x ?`;
    await both;
    this.unschedule(this.breathe);
    this.tellMultiple(fish.fishDeadMultiple);
    this.gold.burst(80);
    this.label.text = `${fish.fishExtraMul} x ${factor} = ${fish.fishDeadMultiple}`;
    await hub.pause(READ);
  }
}
