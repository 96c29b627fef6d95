// The orangutan. Whoever catches it picks four of ten coins, which show the digits of the prize.
import { ITEM } from '#core/items/ids';
import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { FADES } from '../falling';
import { greatWin } from '../GreatWin';
import { dropThings } from '../tribalPrizes';
import { OrangutanFish } from './OrangutanFish';
import { OrangutanRoller } from './OrangutanRoller';
import { FALLS } from './orangutanFigure';
import { species } from './species';

const GAME = 'game/orangutan_roller/orangutan_play';

async function showOrangutanRoller(prize: Prize) {
  const game = await prize.open(GAME, OrangutanRoller);
  if (!game) return;
  await game.initParams(prize.fish.fishStateItem);
  prize.settle();
  lift(game.node);
  await greatWin(prize, 'game/excellent/excellent4_tribe');
}

export default {
  type: species.type,
  Fish: OrangutanFish,
  music: AudioManager.ForestMonkey808_BGM,
  prize: [
    {
      after: FALLS - FADES,
      longest: 90,
      opens: GAME,
      play: showOrangutanRoller,
      watch: watchGame,
      pays: [ITEM.gold],
    },
    { after: 0.6, isUntold: true, pay: dropThings },
  ],
} satisfies Boss;
