// The treasure furnace. Whoever catches it gets a heap of prizes, which are added up.

import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { flyCoins } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { showBossBadge } from '../bossBadge';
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
  const other = await prize.open('game/furnace/ui/furnace_game_bet_bg', FurnaceOther, prize.seat);
  await other?.play(prize);
  if (other?.isValid) showBossBadge(prize.fish); // unless the winner has left
}

/** The coins fly from the middle of the sea, as many as the prizes together are worth. */
function paySum({ fish }: Prize, release: () => void) {
  const multiple = fish.fishDeadSubMuls.reduce((sum, one) => sum + one, 0);
  flyCoins(fish, CENTRE, { release }, multiple);
}

export default {
  type: species.type,
  Fish: FurnaceFish,
  music: AudioManager.bgm_furnace,
  greeting: AudioManager.furnace_appear,
  entrance: 'game/furnace/furnace_appear/furnace_appear',
  arrive: (sea) => sea.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.furnace_fish_appear), 1.4),
  end: (_sea, _fish, isSeen) => {
    if (!isSeen) return;
    AudioManager.instance.playEffect(AudioManager.furnace_leaves);
    bus.emit('showBossPassing', 'game/furnace/furnace_disappear/furnace_disappear');
  },
  caught: () => AudioManager.instance.playEffect(AudioManager.furnace_dead),
  prize: [
    gameForSum({
      after: 1.6,
      opens: 'game/furnace/ui/furnace_ui',
      Game: FurnaceLayer,
      sum: showSum,
      watch: showFurnaceOther,
      pay: paySum,
      isUntold: true,
    }),
  ],
} satisfies Boss;
