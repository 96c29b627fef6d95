// The octopus captain spins a wheel with his arms.

import { SUMS } from '../../effects/banners';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';
import { species } from './species';
import { ZhangYuChuanZhang } from './ZhangYuChuanZhang';
import { ZhangYuRoller } from './ZhangYuRoller';

async function showZhangYuRoller(prize: Prize) {
  const roller = await prize.open('game/wboss_turntable/wboss_turntable', ZhangYuRoller);
  await roller?.play(prize);
  prize.settle();
  await prize.celebrate(SUMS.chain);
}

export default {
  type: species.type,
  Fish: ZhangYuChuanZhang,
  prize: [{ after: 1.4, play: showZhangYuRoller, watch: spinner('zycz'), fromFish: true }],
} satisfies Boss;
