// The games that follow the catch of a boss, by its type. A boss that is not here is paid at once.
import { Language } from '../../base/Language';
import { FishConfig } from '../../fish/FishConfig';
import { JDCConfig } from '../../fish/JDCConfig';
import type { CaughtFish } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { BossRollerOther } from './BossRollerOther';
import { zIndexLevel0 } from './heights';
import type { Prize, PrizeGame } from './prizeRoad';

const { longWang, duJiaoShou, meiRenYu, yuanBaoZhu, zhangYuChuanZhang } = FishConfig.fishType;

export const PRIZE_GAMES: Readonly<Record<number, PrizeGame>> = {
  [longWang]: { after: 2.6, watch: spinner('lw') },
  [duJiaoShou]: { after: 1.6, watch: spinner('djs'), fromFish: true },
  [meiRenYu]: { after: 3.2, watch: spinner('mry') },
  [yuanBaoZhu]: { after: 0.7, watch: spinner('hm'), fromFish: true },
  [zhangYuChuanZhang]: { after: 1.4, watch: spinner('zycz'), fromFish: true },
};

/** A small wheel over the winner's seat turns until he is done, and then shows what he has won. */
function spinner(boss: string) {
  return async ({ fish, hub, settled }: Prize) => {
    const node = await hub.create(`game/others_spin/${boss}_others_spin/${boss}_others_spin`);
    const { x, y } = JDCConfig.GOODLUCK_OTHER_POS[FishUtil.getReleativeChairId(fish.chairId)]!;
    const display = node?.get(BossRollerOther);
    if (!node || !display) return;
    hub.node.put(node.at(x, y, { z: zIndexLevel0 }));
    if (await settled) await display.showResult(Language.lang('boss_times', '', [formula(fish)]), fish.fishScore);
    node.destroy();
  };
}

/** How the multiple came about, where a wheel has made it from two numbers. */
function formula({ fishExtraMul: extra, fishDeadMultiple: total }: CaughtFish) {
  const factor = Number((total / extra).toFixed(2));
  return extra > 1 && factor !== 1 ? `${extra} × ${factor} = ${total}` : String(total);
}
