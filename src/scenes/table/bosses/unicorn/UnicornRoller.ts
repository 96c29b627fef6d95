// The unicorn's prize game: two rolling digits, balanced by a seal, stop at the factor for the prize.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { swell, wordsOf } from '#ui';
import type { Rollers } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';

/** The largest number that two digits can show. */
const HIGHEST = 99;
/** Seconds until the first digit stops. */
const FIRST_STOPS = 1.5;
/** Seconds until both digits have stopped. */
const BOTH_STOPPED = 1.85;
/** Seconds for which the player can then read the factor. */
const READ = 0.98;

export class UnicornRoller extends MyComponent {
  /** Says what the digits multiply. */
  readonly title!: Label;
  readonly digits!: Rollers;
  /** The box with the digits, which the seal balances. */
  readonly ball!: Node;

  /** Resolves when the player has read the factor. */
  async play({ fish, hub }: Prize) {
    AudioManager.instance.playEffect(AudioManager.unicorn_rolls);
    this.title.text = wordsOf('boss_crit', [fish.fishExtraMul]);
    this.digits.rollTo(Math.min(HIGHEST, Math.floor(factorOf(fish))), FIRST_STOPS);
    await hub.pause(BOTH_STOPPED);
    this.ball.run(swell());
    await hub.pause(READ);
  }
}
