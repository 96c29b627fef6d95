// The thief. Whoever catches him turns five coins.
import { AudioManager } from '#core/sound/AudioManager';
import { character } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { shotOf } from '../../sea/caught';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { FishThief } from './FishThief';
import { FishThiefAward } from './FishThiefAward';
import { species } from './species';

const GAME = 'game/egypt_thief/egypt_thief';
/** Seconds for which his sum is shown. */
const SUM_STAYS = 7;

async function pickCoins(prize: Prize) {
  const { fish, hub, stage } = prize;
  const { fishScore, fishDeadMultiple: total } = fish;
  AudioManager.instance.playEffect(AudioManager.THIEF_DEAD);
  const game = await prize.open(GAME, FishThiefAward);
  await game?.play(fish.fishStateItem.speMuls);
  if (game) lift(game.node);
  prize.settle();
  const look = { figure: character('thief', 250), formula: `${total} × ${shotOf(fish)}` };
  await showSuperWin(hub, stage, SUM_STAYS, fishScore, 'bigwin', look);
}

export default {
  type: species.type,
  Fish: FishThief,
  prize: [
    // if the player makes none of the five choices, they take nearly a minute
    {
      after: 1,
      longest: 90,
      opens: GAME,
      play: pickCoins,
      watch: watchGame,
    },
  ],
} satisfies Boss;
