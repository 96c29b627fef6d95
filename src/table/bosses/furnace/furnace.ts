// The treasure furnace growls when it is hit, and pours out a heap of prizes.

import { bus } from '../../../engine/events';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { JDCConfig } from '../../../fish/JDCConfig';
import { AudioManager } from '../../../sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss } from '../Boss';
import { lift } from '../curtain';
import { BaiBaoLu } from './BaiBaoLu';
import { BaiBaoLuBigWin } from './BaiBaoLuBigWin';
import { BaiBaoLuLayer } from './BaiBaoLuLayer';
import { BaiBaoLuOther } from './BaiBaoLuOther';
import { species } from './species';

async function showBaiBaoLuLayer(prize: Prize) {
  const layer = await prize.open('game/baibaolu/ui/baibaolu_ui', BaiBaoLuLayer);
  await layer?.play(prize);
  if (layer) lift(layer.node);
  const win = await prize.open('game/baibaolu/bigwin/bigwin', BaiBaoLuBigWin);
  await win?.showUntilTapped(prize);
}

async function showBaiBaoLuOther(prize: Prize) {
  const place = JDCConfig.GOODLUCK_OTHER_POS[FishUtil.getReleativeChairId(prize.fish.chairId)];
  const other = await prize.open('game/baibaolu/ui/bbl_game_bet_bg', BaiBaoLuOther, place);
  await other?.play(prize);
}

export default {
  type: species.type,
  Fish: BaiBaoLu,
  music: AudioManager.bgm_baibaolu,
  greeting: AudioManager.bbl_appear,
  countDown: 'game/renyu/BaiBaoLuCountDown',
  enter: (fish) => bus.emit('showBossPassing', 'game/baibaolu/bbl_appear/bbl_appear', undefined, fishIdOf(fish)),
  arrive: (sea) => sea.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.bbl_fish_appear), 1.4),
  end: (_sea, _fish, isSeen) => {
    if (!isSeen) return;
    AudioManager.instance.playEffect(AudioManager.bbl_ds);
    bus.emit('showBossPassing', 'game/baibaolu/bbl_disappear/bbl_disappear');
  },
  caught: () => AudioManager.instance.playEffect(AudioManager.bbl_dead),
  prize: [{ after: 0, play: showBaiBaoLuLayer, watch: showBaiBaoLuOther, isUntold: true }],
} satisfies Boss;
