// The bar that counts down how long the big piranha stays, and tells what he is worth by now. At certain times, the piranha says something.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { BossCountDownBar } from '../../effects/BossCountDownBar';
import { multipleOf } from '../../rank';
import { bigOne } from './seats';
import { piranha } from './species';

/** By the seconds that are left: what the piranha says, and for how long. It is just read: his bubble covers thieves. */
const LINES: Readonly<Record<number, readonly [words: string, seconds: number]>> = {
  208: ['piranha_popup1', 3],
  175: ['piranha_popup7', 3],
  138: ['piranha_popup2', 3],
  102: ['piranha_popup3', 3],
  67: ['piranha_popup4', 3],
  31: ['piranha_popup5', 3],
  4: ['piranha_popup6', 4],
};

declare module '#engine/events' {
  interface Payloads {
    PiranhaPopup: [words: string, seconds: number];
    SHOW_PIRANHA_TASKFAIL: [];
  }
}

/** What he pays, as his name has promised: so many times the shot, and all the gold that his kids hold. */
export function worthNow() {
  const held = bigOne.held.reduce((sum, gold) => sum + gold, 0);
  const times = wordsOf('common_multiple', [multipleOf(piranha.type)]);
  return held ? `${times} + ${formatNum(held)}` : times;
}

export class PiranhaCountDown extends BossCountDownBar {
  worth?: Label;
  /** The piranha stays for minutes. A player who has done his task must not have to wait so long for the reward. */
  protected override readonly hidesTasks = false;

  protected override passes(left: number) {
    if (this.worth) this.worth.text = worthNow();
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
