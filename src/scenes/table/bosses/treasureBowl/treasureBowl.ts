// The treasure bowl. Whoever catches it rolls three digits.

import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { greatWin } from '../GreatWin';
import { species } from './species';
import { TreasureBowlFish } from './TreasureBowlFish';
import { TreasureBowlRoller } from './TreasureBowlRoller';

const GAME = 'game/excellent_roller/excellent_roller';

async function showTreasureBowlRoller(prize: Prize) {
  AudioManager.instance.playEffect(AudioManager.rb_effect_bg);
  const roller = await prize.open(GAME, TreasureBowlRoller);
  await roller?.roll(prize);
  prize.settle();
  if (roller) lift(roller.node);
  await greatWin(prize);
}

export default {
  type: species.type,
  Fish: TreasureBowlFish,
  prize: [{ after: 0.7, opens: GAME, play: showTreasureBowlRoller, watch: watchGame }],
} satisfies Boss;
