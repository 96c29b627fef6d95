// The octopus captain. Whoever catches him turns a wheel.

import type { Boss } from '../Boss';
import { gameForSum } from '../prizeGames';
import { OctopusCaptainFish } from './OctopusCaptainFish';
import { OctopusCaptainRoller } from './OctopusCaptainRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: OctopusCaptainFish,
  prize: [gameForSum({ after: 1.4, opens: 'game/wboss_turntable/wboss_turntable', Game: OctopusCaptainRoller })],
} satisfies Boss;
