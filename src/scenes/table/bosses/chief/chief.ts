// The chief drives all other fish away. Whoever catches him fires at his gallery of prizes.
import { ITEM } from '#core/items/ids';
import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { watchOwnBadge } from '../bossBadge';
import { FADES } from '../falling';
import { gameForSum, payWinner } from '../prizeGames';
import { thingsFollow } from '../tribalPrizes';
import { ChiefAward } from './ChiefAward';
import { ChiefFish } from './ChiefFish';
import { ChiefGreat } from './ChiefGreat';
import { FALLS } from './chiefFigure';
import { species } from './species';

const showSum = async (prize: Prize) => (await prize.open('game/excellent/excellent4_tribe2', ChiefGreat))?.show(prize);

export default {
  type: species.type,
  Fish: ChiefFish,
  music: AudioManager.Boss809_BGM,
  prize: [
    gameForSum({
      after: FALLS - FADES,
      longest: 130,
      opens: 'game/tribe_chief/tribe_chief_play',
      Game: ChiefAward,
      sum: showSum,
      pays: [ITEM.gold],
      watch: watchOwnBadge,
      pay: payWinner,
    }),
    thingsFollow,
  ],
} satisfies Boss;
