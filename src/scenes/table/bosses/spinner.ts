// What the other players see above the winner's seat: a small wheel that turns while he plays, and then his result.
import { Language } from '../../../core/base/Language';
import { BossRollerOther } from '../effects/BossRollerOther';
import type { Prize } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { factorOf } from '../sea/caught';

export async function spinner(prize: Prize) {
  const { fish, settled } = prize;
  const display = await prize.open(`game/others_spin/others_spin${fish.fishType}`, BossRollerOther, prize.display);
  if (display && (await settled)) {
    await display.showResult(Language.lang('boss_times', '', [formula(fish)]), fish.fishScore);
  }
}

/** The result, such as "100 × 1.5 = 150" if a wheel has made it from two numbers. */
function formula(fish: CaughtFish) {
  const { fishExtraMul: extra, fishDeadMultiple: total } = fish;
  const factor = factorOf(fish);
  return extra > 1 && factor !== 1 ? `${extra} × ${factor} = ${total}` : String(total);
}
