// What the table sees over the seat of a winner who plays: a small wheel that turns until he is done, and then what he has won.
import { Language } from '../../base/Language';
import { JDCConfig } from '../../fish/JDCConfig';
import { BossRollerOther } from '../effects/BossRollerOther';
import type { Prize } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';

/** `boss` names its picture. */
export function spinner(boss: string) {
  return async ({ fish, hub, stage, settled }: Prize) => {
    const node = await hub.create(`game/others_spin/${boss}_others_spin/${boss}_others_spin`);
    const { x, y } = JDCConfig.GOODLUCK_OTHER_POS[FishUtil.getReleativeChairId(fish.chairId)]!;
    const display = node?.get(BossRollerOther);
    if (!node || !display || !stage.isValid) return;
    stage.put(node.at(x, y));
    if (await settled) await display.showResult(Language.lang('boss_times', '', [formula(fish)]), fish.fishScore);
  };
}

/** How the multiple came about, where a wheel has made it from two numbers. */
function formula({ fishExtraMul: extra, fishDeadMultiple: total }: CaughtFish) {
  const factor = Number((total / extra).toFixed(2));
  return extra > 1 && factor !== 1 ? `${extra} × ${factor} = ${total}` : String(total);
}
