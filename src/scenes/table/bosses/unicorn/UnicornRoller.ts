// The unicorn's prize game: two rolling digits, balanced by a seal, stop at the factor for the prize.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import type { Node } from '#engine/node';
import { swell } from '#ui';
import type { Rollers } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { factorOf } from '../../sea/caught';

/** How far below the middle of the screen the game is. The dark layer behind it stays in the middle. */
export const BELOW = 64;

const MOST = 99;
/** Seconds: until the first digit stops, until both have stopped, and until the game is over. */
const FIRST = 1.5;
const BOTH = 1.85;
const OVER = 2.83;

export class UnicornRoller extends MyComponent {
  readonly digits!: Rollers;
  /** The box with the digits, which the seal balances. */
  readonly ball!: Node;

  /** Resolves when the player has read the factor. */
  async roll({ fish, hub }: Prize) {
    AudioManager.instance.playEffect(AudioManager.unicorn_rolls);
    this.digits.rollTo(Math.min(MOST, Math.floor(factorOf(fish))), FIRST);
    await hub.pause(BOTH);
    this.ball.run(swell());
    await hub.pause(OVER - BOTH);
  }
}
