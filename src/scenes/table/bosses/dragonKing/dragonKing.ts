// The dragon king drives all other fish away. Whoever catches him turns a double wheel.

import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { greatWin } from '../GreatWin';
import { BossDragonKing } from './BossDragonKing';
import { DragonKingRoller } from './DragonKingRoller';
import { species } from './species';

const GAME = 'game/boss_turntable_dragonKing/boss_turntable_dragonKing';

async function showDragonKingRoller(prize: Prize) {
  const roller = await prize.open(GAME, DragonKingRoller);
  await roller?.play(prize);
  prize.settle();
  bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, CENTRE, 'boom_n2');
  if (roller) lift(roller.node);
  await greatWin(prize);
}

export default {
  type: species.type,
  Fish: BossDragonKing,
  greeting: AudioManager.room12_appear_42,
  music: AudioManager.Boss17_BGM,
  entrance: 'game/table/room3/fish17_appear',
  sayings: [
    AudioManager.room12_normal_17_0,
    AudioManager.room12_normal_17_1,
    AudioManager.room12_normal_17_2,
    AudioManager.room12_normal_17_3,
  ],
  end: (_sea, _fish, isSeen) => {
    if (isSeen) AudioManager.instance.playEffect(AudioManager.room12_quit_17);
  },
  prize: [{ after: 2.6, opens: GAME, play: showDragonKingRoller, watch: watchGame }],
} satisfies Boss;
