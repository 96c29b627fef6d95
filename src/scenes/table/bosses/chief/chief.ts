// The chief drives all other fish away. Whoever catches him fires at his gallery of prizes.
import { ITEM } from '#core/items/ids';
import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { FADES } from '../falling';
import { greatWin } from '../GreatWin';
import { dropThings } from '../tribalPrizes';
import { ChiefAward } from './ChiefAward';
import { ChiefFish } from './ChiefFish';
import { FALLS } from './chiefFigure';
import { species } from './species';

const GAME = 'game/tribe_chief/tribe_chief_play';

async function showGallery(prize: Prize) {
  const game = await prize.open(GAME, ChiefAward);
  if (!game) return;
  await game.init(prize.fish);
  prize.settle();
  lift(game.node);
  await greatWin(prize, 'game/excellent/excellent4_tribe2');
}

export default {
  type: species.type,
  Fish: ChiefFish,
  isNeverLate: true,
  music: AudioManager.Boss809_BGM,
  prize: [
    {
      after: FALLS - FADES,
      longest: 130,
      opens: GAME,
      play: showGallery,
      watch: watchGame,
      pays: [ITEM.gold],
    },
    // what he drops besides, soon after the catch
    { after: 0.6, isUntold: true, pay: dropThings },
  ],
} satisfies Boss;
