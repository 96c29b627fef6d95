// The bar that counts down how long the big piranha stays. At certain times, the piranha says something.
import { ConstantVals } from '#core/base/ConstantVals';
import { fireStops } from '#core/popups/fireStops';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { wordsOf } from '#ui';
import { BossCountDownBar } from '../../effects/BossCountDownBar';

/** Seconds that are left when the piranha has finished speaking. From then on, players can fire. */
export const SPOKEN = 198;

/** By the seconds that are left: what the piranha says, and for how long. */
const LINES: Readonly<Record<number, readonly [words: string, seconds: number]>> = {
  205: ['piranha_popup1', 8],
  175: ['piranha_popup7', 5],
  138: ['piranha_popup2', 5],
  102: ['piranha_popup3', 5],
  67: ['piranha_popup4', 5],
  31: ['piranha_popup5', 5],
  2: ['piranha_popup6', 5],
};

declare module '#engine/events' {
  interface Payloads {
    PiranhaPopup: [words: string, seconds: number];
    SHOW_PIRANHA_TASKFAIL: [];
  }
}

export class PiranhaCountDown extends BossCountDownBar {
  /** The piranha stays for minutes. A player who has done his task must not have to wait so long for the reward. */
  protected override readonly hidesTasks = false;

  protected override passes(left: number) {
    if (left <= SPOKEN) fireStops.release(this.fishId); // `<=`, in case the page was hidden at the exact second
    const line = LINES[left];
    if (!line) return;
    bus.emit('PiranhaPopup', wordsOf(line[0]), line[1]);
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BOSS_SPEAK);
  }

  protected override timeIsUp() {
    bus.emit(ConstantVals.PIRANHA_DISAPPEAR, this.fishId);
    bus.emit(ConstantVals.SHOW_PIRANHA_TASKFAIL);
    this.exitAnim();
  }
}
