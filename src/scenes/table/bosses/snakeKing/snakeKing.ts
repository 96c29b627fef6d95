// The snake king. He sheds his skin twice, and each time pays for it. Whoever catches him turns a double wheel.

import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { killedBy } from '../killedBy';
import { gameForSum, payWinner } from '../prizeGames';
import { DIES, FishSnakeKing } from './FishSnakeKing';
import { SnakeEffectLayer } from './SnakeEffectLayer';
import { SnakeKingRoller } from './SnakeKingRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: FishSnakeKing,
  needsTime: true,
  Part: SnakeEffectLayer,
  greeting: AudioManager.SNAKEKING_SHOWUP,
  farewell: () => bus.emit(ConstantVals.PLAY_GAME_BG), // he has no music of his own, but the room's begins anew
  isPaidByLayer: true,
  prize: [
    gameForSum({
      after: DIES,
      opens: 'game/egypt_snake_roller/egypt_snake_roller',
      Game: SnakeKingRoller,
      sum: energySum('megawin', { stays: 8, above: 50, payer: 'snakeKingClose' }),
      pay: payWinner,
      watch: killedBy('game/egyptQueen/kill_3snakes', { y: 370, z: 30 }),
    }),
  ],
} satisfies Boss;
