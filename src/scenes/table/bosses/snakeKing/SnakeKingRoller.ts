// The snake king's prize game: a double wheel with a multiple on the outer ring and a factor on the inner one. He strikes at it while it
// turns, and laughs with the winner when it stands still.
import { randomArray } from '#core/base/chance';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, expoInOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { call, delay, moveBy, played, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { swell, wordsOf } from '#ui';
import { explosion, type Serpent, type Shower, type Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { money } from '../../effects/winnings';
import { WheelGame } from '../WheelGame';
import { species } from './species';

/** Numbers on the outer ring. */
export const [OUTER] = species.wheels;

/** Seconds until the wheel is in its place. */
const ENTRANCE = 0.45;
/** Seconds until the rings start by themselves. */
const STARTS_AFTER = 3;
/** How the two rings turn, against each other. */
const SPIN = { seconds: 5, tick: AudioManager.TURNTABLE_SCROLLING1 };
const OUTER_SPIN = { ...SPIN, turns: 12, ease: sineInOut };
const INNER_SPIN = { ...SPIN, turns: -12, ease: expoInOut };
/** Seconds between two of his strikes. None of them may hide the result. */
const STRIKES_EVERY = 1.9;
/** He draws back, darts forward until his fangs meet the wheel, and returns: how far, and in how many seconds. */
const STRIKE = { back: { by: -44, seconds: 0.24 }, forward: { by: 74, seconds: 0.1 }, stays: 0.14, returns: 0.4 };
/** The blow: its size, how far from the middle of his mouth it is, and how many coins more fly out each time. */
const BLOW = { radius: 64, ahead: 50, coins: 7 };
/** Degrees by which the wheel gives way, and seconds for each way. */
const ROCKS = { by: -5, seconds: 0.1 };
/** Seconds for which the result is shown. */
const READ = 1.6;

/**
 * Eight different factors from 1.0 to 5.9, in random order. One of them is the given one; the others are close to it,
 * so that it does not stand out.
 */
export function generateDecimals(won: number) {
  let tenths = Math.round(won * 10) - 10; // above 1.0
  const decimals = Array.from({ length: 8 }, (_, i) => {
    const decimal = ((tenths % 50) + 10) / 10;
    tenths += (i % 5) + 1;
    return decimal;
  });
  return randomArray(decimals);
}

export class SnakeKingRoller extends WheelGame {
  /** Creates a wheel with these two rings. */
  readonly build!: (outer: readonly number[], inner: readonly number[]) => Wheel;
  readonly place!: Node;
  readonly king!: Serpent;
  /** In front of the wheel: where his strikes are seen. */
  readonly blows!: Node;
  /** The rule; then that a tap brings it sooner, and the numbers that the prize is made of. */
  readonly label!: Label;
  readonly gold!: Shower;
  /** How many coins the last strike has brought. */
  private coins = 0;

  private readonly strike = () => {
    const { king } = this;
    const { back, forward, stays, returns } = STRIKE;
    king.run(
      sequence(
        moveBy(back.seconds, back.by, 0, sineOut),
        call(() => king.flinch()), // opens his mouth
        moveBy(forward.seconds, forward.by - back.by, 0, sineIn),
        call(this.hit),
        delay(stays),
        moveBy(returns, -forward.by, 0, sineInOut),
      ),
    );
  };

  private readonly hit = () => {
    const { king, place } = this;
    const { x, y } = king.mouth;
    this.blows.put(explosion(BLOW.radius, 'fire', money())).at(king.x + x + BLOW.ahead, king.y + y);
    place.run(sequence(rotateTo(ROCKS.seconds, ROCKS.by, sineOut), rotateTo(2 * ROCKS.seconds, 0, sineInOut)));
    this.coins += BLOW.coins;
    this.gold.burst(this.coins);
  };

  /** Resolves when the player has read the result. */
  async play(prize: Prize) {
    const { fishExtraMul: outer, fishDeadMultiple: total } = prize.fish;
    const inner = Number((total / (outer || 1)).toFixed(1));
    const wheel = this.build(OUTER, generateDecimals(inner));
    this.label.text = wordsOf('boss_rule');
    this.place.put(wheel).scale = 0.2;
    await played(wheel, scaleTo(ENTRANCE, 1, 1, backOut));
    await this.started(prize, STARTS_AFTER);
    this.label.text = wordsOf('boss_hurry');
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    this.king.glare(); // at the wheel: without that, he would look as if he had been hit
    this.strike();
    this.schedule(this.strike, STRIKES_EVERY);
    const [outerRing, innerRing] = wheel.rings;
    await Promise.all([this.turnTo(outerRing!, outer, OUTER_SPIN), this.turnTo(innerRing!, inner, INNER_SPIN)]);
    this.unschedule(this.strike);
    this.king.triumph();
    AudioManager.instance.playEffect(AudioManager.THIEF_ADDSCORE);
    this.tellMultiple(total);
    this.label.text = `${outer} × ${inner} = ${total}`;
    this.label.run(swell(1.3));
    this.gold.burst(40);
    await prize.hub.pause(READ);
  }
}
