// The octopus captain. Whoever catches him turns a wheel.

import { ConstantVals } from '#core/base/ConstantVals';
import { flyCoins } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { bannerOf, gameForSum } from '../prizeGames';
import { OctopusCaptainFish } from './OctopusCaptainFish';
import { OctopusCaptainRoller } from './OctopusCaptainRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: OctopusCaptainFish,
  prize: [
    gameForSum({
      after: 1.4,
      opens: 'game/wboss_turntable/wboss_turntable',
      Game: OctopusCaptainRoller,
      sum: bannerOf(ConstantVals.PLAY_EXCELLENT),
      pay: ({ fish }, landed) => flyCoins(fish, fish.fishPos, { release: landed }, fish.fishExtraMul),
    }),
  ],
} satisfies Boss;
