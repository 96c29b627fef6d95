// The unicorn's game: two digits on a seal's nose tell how many times the prize is paid.

import { MyComponent } from '../../../../core/base/MyComponent';
import { AudioManager } from '../../../../core/sound/AudioManager';
import type { Node } from '../../../../engine/node';
import { swell } from '../../../../ui';
import type { Rollers } from '../../../../ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { factorOf } from '../../sea/caught';

/** So far below the middle of the screen it stands; the dusk behind it does not. */
export const BELOW = 64;

const MOST = 99;
/** Seconds: until the first digit stands, until both do, and until the game is over. */
const FIRST = 1.5;
const BOTH = 1.85;
const OVER = 2.83;

export class UnicornRoller extends MyComponent {
  readonly digits!: Rollers;
  /** What the seal balances. */
  readonly ball!: Node;

  /** Goes on when the factor has been read. */
  async roll({ fish, hub }: Prize) {
    AudioManager.instance.playEffect(AudioManager.unicorn_rolls);
    this.digits.rollTo(Math.min(MOST, Math.floor(factorOf(fish))), FIRST);
    await hub.pause(BOTH);
    this.ball.run(swell());
    await hub.pause(OVER - BOTH);
  }
}
