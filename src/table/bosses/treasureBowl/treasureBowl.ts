// The treasure bowl pays what its three digits say.

import { AudioManager } from '../../../sound/AudioManager';
import { SUMS } from '../../effects/banners';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';
import { JuBaoPenRoller } from './JuBaoPenRoller';
import { species } from './species';

async function showJuBaoPenRoller(prize: Prize) {
  AudioManager.instance.playEffect(AudioManager.rb_effect_bg);
  const roller = await prize.open('game/excellent_roller/excellent_roller', JuBaoPenRoller);
  await roller?.roll(prize);
  prize.settle();
  await prize.celebrate(SUMS.chain);
}

export default {
  type: species.type,
  prize: [{ after: 0.7, play: showJuBaoPenRoller, watch: spinner('hm'), fromFish: true }],
} satisfies Boss;
