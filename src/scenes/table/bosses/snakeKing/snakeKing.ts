// The snake king. He sheds his skin twice, and each time pays for it. Whoever catches him turns a double wheel.

import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { gameForSum } from '../prizeGames';
import { DIES, FishSnakeKing, VANISHES } from './FishSnakeKing';
import { SnakeEffectLayer } from './SnakeEffectLayer';
import { SnakeKingRoller } from './SnakeKingRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: FishSnakeKing,
  Part: SnakeEffectLayer,
  greeting: AudioManager.SNAKEKING_SHOWUP,
  paidLayer: 'shield',
  prize: [
    gameForSum({
      after: DIES - VANISHES,
      opens: 'game/egypt_snake_roller/egypt_snake_roller',
      Game: SnakeKingRoller,
      sum: energySum({ stays: 8 }),
    }),
  ],
} satisfies Boss;
