// The bar that counts down how long a boss stays, for each type of boss.
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { LateCountDown } from '#scenes/table/effects/LateCountDown';
import { countDownBar } from './countDownBar';

/** `name` is the type of the boss, such as "807". "807Late" is a bar that appears with the boss. */
export default (name: string) =>
  countDownBar(name.endsWith('Late') ? LateCountDown : BossCountDownBar, Number.parseInt(name, 10));
