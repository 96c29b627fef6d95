// The snake king. He sheds his skin twice, and each time pays for it. Whoever catches him turns a double wheel.

import { fishIdOf } from '#core/fish/FishDataTransfer';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { character } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { madeOf } from '../../sea/caught';
import type { Boss } from '../Boss';
import { lift } from '../curtain';
import { killedBy } from '../killedBy';
import { DIES, FishSnakeKing, VANISHES } from './FishSnakeKing';
import { SnakeEffectLayer } from './SnakeEffectLayer';
import { SnakeKingRoller } from './SnakeKingRoller';
import { species } from './species';

const GAME = 'game/egypt_snake_roller/egypt_snake_roller';
/** Seconds for which his sum is shown. */
const SUM_STAYS = 8;

async function spinWheels(prize: Prize) {
  const { fish, hub, stage } = prize;
  const { fishExtraMul: outer, fishDeadMultiple: total } = fish;
  const inner = Number((total / (outer || 1)).toFixed(1));
  const game = await prize.open(GAME, SnakeKingRoller);
  await game?.play(outer, inner, total);
  if (game) lift(game.node);
  prize.settle();
  const look = { figure: character('snakeKingClose', 250), formula: madeOf(fish) };
  await showSuperWin(hub, stage, SUM_STAYS, fish.fishScore, 'megawin', look);
}

export default {
  type: species.type,
  Fish: FishSnakeKing,
  Part: SnakeEffectLayer,
  greeting: AudioManager.SNAKEKING_SHOWUP,
  enter: (fish) => bus.emit('showSnakeAppear', fishIdOf(fish)),
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showSnakeLeave')),
  isPaidByLayer: true,
  prize: [
    {
      after: DIES - VANISHES,
      opens: GAME,
      play: spinWheels,
      watch: killedBy('game/egyptQueen/kill_3snakes'),
    },
  ],
} satisfies Boss;
