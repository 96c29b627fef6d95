// The octopus captain. Whoever catches him turns a wheel.

import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { greatWin } from '../GreatWin';
import { OctopusCaptainFish } from './OctopusCaptainFish';
import { OctopusCaptainRoller } from './OctopusCaptainRoller';
import { species } from './species';

const GAME = 'game/wboss_turntable/wboss_turntable';

async function showOctopusCaptainRoller(prize: Prize) {
  const roller = await prize.open(GAME, OctopusCaptainRoller);
  await roller?.play(prize);
  prize.settle();
  if (roller) lift(roller.node);
  await greatWin(prize);
}

export default {
  type: species.type,
  Fish: OctopusCaptainFish,
  prize: [{ after: 1.4, opens: GAME, play: showOctopusCaptainRoller, watch: watchGame }],
} satisfies Boss;
