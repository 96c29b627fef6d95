// What the other players see while somebody plays for the prize of a classic boss: a wheel spins before his seat until he has
// finished. Then it shows how the prize was reckoned, and the coins fly to him.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { backOut } from '#engine/ease';
import { delay, fadeOut, leave, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Prize } from '../effects/Prize';
import { type CaughtFish, factorOf } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';

/** Seconds for which the result can be read. */
const READ = 2;

export class BossRollerOther extends MyComponent {
  /** Spins while the winner plays. */
  readonly animNode!: Node;
  readonly resultNode!: Node;
  /** The multiples. */
  readonly times!: Label;
  readonly resultLabel!: Label;

  initParam(formula: string, fishScore: number) {
    this.times.text = Language.lang('boss_times', '', [formula]);
    this.resultLabel.text = fishScore;
  }

  showResult() {
    this.animNode.stop();
    this.resultNode.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
    this.node.run(sequence(delay(READ), fadeOut(0.3), leave()));
  }
}

/** For `watch`. `formula` tells how the multiple came about. */
export const showBossRollerOther = (formula: (fish: CaughtFish) => string) => async (prize: Prize) => {
  const { fish, hub, settled } = prize;
  const place = TableConfig.GOODLUCK_OTHER_POS[FishUtil.getRelativeChairId(fish.chairId)];
  const path = `game/others_spin/others_spin${fish.fishType}`;
  const display = await prize.open(path, BossRollerOther, place);
  display?.initParam(formula(fish), fish.fishScore);
  if (!(await settled) || !display) return;
  hub.node.put(display.node); // it can still be read while the coins fly
  display.showResult();
};

/** Formulas: the wheel's field times its factor, the same turned round, and a multiple that is rolled at once. */
export const FORMULA = {
  extraFirst: (fish: CaughtFish) => `${fish.fishExtraMul}x${factorOf(fish)} = ${fish.fishDeadMultiple}`,
  factorFirst: (fish: CaughtFish) => `${factorOf(fish)}x${fish.fishExtraMul}=${fish.fishDeadMultiple}`,
  single: ({ fishDeadMultiple: all }: CaughtFish) => `${all}x1=${all}`,
};
