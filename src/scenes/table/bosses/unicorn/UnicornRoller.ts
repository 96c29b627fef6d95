// The unicorn's prize game: it has paid a multiple already, and two rolling digits stop at the factor for that.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { jumpBy } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import type { Rollers } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';

/** The largest number that two digits can show. */
const HIGHEST = 99;
/** Seconds for which the player reads what the unicorn has paid already. */
const WON_READ = 1.2;
/** Seconds until the first digit stops. */
const FIRST_STOPS = 1.5;
/** Seconds until both digits have stopped. */
const BOTH_STOPPED = 1.85;
/** Seconds for which the player can then read the result. */
const READ = 1.2;
/** So high the unicorn leaps for joy meanwhile, and so often. */
const LEAPS = { height: 20, times: 2 };

export class UnicornRoller extends MyComponent {
  /** Tells what is won already, and what the digits do with it. */
  readonly title!: Label;
  /** What the unicorn has paid already. */
  readonly base!: Label;
  readonly digits!: Rollers;
  /** The box with both. */
  readonly box!: Node;
  readonly unicorn!: Node;
  /** Its place beside the box. */
  readonly field!: Node;

  /** Resolves when the player has read the result. */
  async play(prize: Prize) {
    const { fish, hub } = prize;
    const { fishExtraMul: base, fishDeadMultiple: total } = fish;
    this.base.text = `${base}`;
    this.title.text = wordsOf('boss_critWon', [base]);
    await hub.pause(WON_READ);
    AudioManager.instance.playEffect(AudioManager.unicorn_rolls);
    this.title.text = wordsOf('boss_crit', [base]);
    this.digits.rollTo(Math.min(HIGHEST, Math.floor(factorOf(fish))), FIRST_STOPS);
    await hub.pause(BOTH_STOPPED);
    this.title.text = wordsOf('boss_critWon', [total]);
    this.box.run(swell(1.1)); // beside its face
    livingIn(this.unicorn, (it) => it.triumph?.());
    this.unicorn.run(jumpBy(READ, 0, 0, LEAPS.height, LEAPS.times));
    await hub.pause(READ);
    prize.host = this.field;
  }
}
