// The treasure furnace. Whoever catches it gets a heap of prizes, which are added up.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss } from '../Boss';
import { gameForSum } from '../prizeGames';
import { FurnaceBigWin } from './FurnaceBigWin';
import { FurnaceFish } from './FurnaceFish';
import { FurnaceLayer } from './FurnaceLayer';
import { FurnaceOther } from './FurnaceOther';
import { species } from './species';

async function showSum(prize: Prize) {
  const win = await prize.open('game/furnace/bigwin/bigwin', FurnaceBigWin);
  await win?.showUntilTapped(prize);
}

async function showFurnaceOther(prize: Prize) {
  const place = TableConfig.GOODLUCK_OTHER_POS[FishUtil.getRelativeChairId(prize.fish.chairId)];
  const other = await prize.open('game/furnace/ui/furnace_game_bet_bg', FurnaceOther, place);
  await other?.play(prize);
}

/** The coins fly from the middle of the sea, as many as the prizes together are worth. */
function paySum({ fish: { chairId, fishScore, fishDeadSubMuls } }: Prize, release: () => void) {
  const multiple = fishDeadSubMuls.reduce((sum, one) => sum + one, 0);
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, CENTRE, chairId, fishScore, { multiple, hold: { release } });
}

export default {
  type: species.type,
  Fish: FurnaceFish,
  needsTime: true,
  music: AudioManager.bgm_furnace,
  greeting: AudioManager.furnace_appear,
  arrive: (sea) => sea.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.furnace_fish_appear), 1.4),
  caught: () => AudioManager.instance.playEffect(AudioManager.furnace_dead),
  prize: [
    gameForSum({
      after: 0,
      opens: 'game/furnace/ui/furnace_ui',
      Game: FurnaceLayer,
      sum: showSum,
      watch: showFurnaceOther,
      pay: paySum,
      isUntold: true,
    }),
  ],
} satisfies Boss;
