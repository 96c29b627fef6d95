// The dragon king's prize game: two wheels, one inside the other. The inner one gives a multiple, the outer one a
// factor for it. While they turn, the dragon king breathes fire at them, and each time more gold flies out.

import { ConstantVals } from '#core/base/ConstantVals';
import { expoInOut, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Shower, Wheel, WheelRing } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';
import { turnTo, WheelGame } from '../WheelGame';
import type { FireBreather } from './FireBreather';
import { species } from './species';

/** Numbers on the inner and the outer ring. */
export const [MULTIPLES, FACTORS] = species.wheels;

/** Seconds until the wheels start by themselves. */
const STARTS_AFTER = 4.5;
/** How the two rings turn. The inner one stops first, so the factor keeps everybody waiting. */
const INNER = { seconds: 9, turns: -13, ease: expoInOut };
const OUTER = { seconds: 13, turns: -13, ease: sineInOut };
/** Seconds in which the player reads the whole result. */
const RESULT_READ = 1.6;

/** Seconds between two breaths of fire. None of them may hide a result. */
const BREATHES_EVERY = 1.7;
/** So many coins more fly out with each breath. */
const COINS_MORE = 7;
/** Size of dragon and wheel at first. While the rings turn, the player comes nearer, up to full size. */
const FAR_AWAY = 0.93;
/** Size up to which the light behind them grows meanwhile. */
const LIGHT_GROWS_TO = 1.4;

/** Numbers on the outer ring. If the prize has a factor that is not among them, it replaces the first one. */
const factorsWith = (factor: number) => (FACTORS.includes(factor) ? FACTORS : [factor, ...FACTORS.slice(1)]);

export class DragonKingRoller extends WheelGame {
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  /** The multiples that the prize is made of. */
  readonly label!: Label;
  readonly dragon!: FireBreather;
  /** The dragon and his wheel. */
  readonly view!: Node;
  readonly light!: Node;
  /** How many coins the last breath has brought. */
  private coins = 0;

  override onLoad() {
    super.onLoad();
    this.view.scale = FAR_AWAY;
  }

  private readonly breathe = () => {
    this.dragon.breathe();
    this.coins += COINS_MORE;
    this.gold.burst(this.coins);
  };

  /** Resolves when the player has seen the result. */
  async play(prize: Prize) {
    const { hub, fish } = prize;
    const [outerCircle, innerCircle] = this.wheel.rings as [WheelRing, WheelRing];
    const factor = factorOf(fish);
    for (const [i, shown] of factorsWith(factor).entries()) (outerCircle.fields[i] as Label).text = shown.toFixed(1);
    this.label.text = `${fish.fishExtraMul} x ${factor} = ${fish.fishDeadMultiple}`;
    await this.started(prize, STARTS_AFTER);
    this.breathe();
    this.schedule(this.breathe, BREATHES_EVERY);
    this.view.run(scaleTo(OUTER.seconds, 1));
    this.light.run(scaleTo(OUTER.seconds, LIGHT_GROWS_TO));
    const outerStands = turnTo(outerCircle, factor, OUTER);
    await turnTo(innerCircle, fish.fishExtraMul, INNER);
    this.tellMultiple(fish.fishExtraMul);
    this.gold.burst(40);
    await outerStands;
    this.unschedule(this.breathe);
    this.tellMultiple(fish.fishDeadMultiple);
    this.gold.burst(80);
    await hub.pause(RESULT_READ);
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, CENTRE, 'boom_n2');
  }
}
