// The bar that counts how long the big piranha will stay. It has something to say on the way.
import { ConstantVals } from '../../../../core/base/ConstantVals';
import { fireStops } from '../../../../core/popups/fireStops';
import { AudioManager } from '../../../../core/sound/AudioManager';
import { bus } from '../../../../engine/events';
import { wordsOf } from '../../../../ui';
import { BossCountDownBar } from '../../effects/BossCountDownBar';

/** With so many seconds left it has called its company, and the cannons are free. */
export const SPOKEN = 198;

/** By the seconds that are left: what it says, and for how long. */
const LINES: Readonly<Record<number, readonly [words: string, seconds: number]>> = {
  205: ['piranha_popup1', 8],
  175: ['piranha_popup7', 5],
  138: ['piranha_popup2', 5],
  102: ['piranha_popup3', 5],
  67: ['piranha_popup4', 5],
  31: ['piranha_popup5', 5],
  2: ['piranha_popup6', 5],
};

declare module '../../../../engine/events' {
  interface Payloads {
    PiranhaPopup: [words: string, seconds: number];
    SHOW_PIRANHA_TASKFAIL: [];
  }
}

export class PiranhaCountDown extends BossCountDownBar {
  /** It stays for minutes: who has done his task need not wait for the award. */
  protected override readonly goesFirst = false;

  protected override passes(left: number) {
    if (left <= SPOKEN) fireStops.release(this.fishId); // also when the page was hidden meanwhile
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
