// The chief drives all other fish away. Whoever catches him fires at his gallery of prizes.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { FADES } from '../falling';
import { gameForSum } from '../prizeGames';
import { tribalSum } from '../tribalPrizes';
import { ChiefAward } from './ChiefAward';
import { ChiefFish } from './ChiefFish';
import { FALLS } from './chiefFigure';
import { species } from './species';

export default {
  type: species.type,
  Fish: ChiefFish,
  isNeverLate: true,
  music: AudioManager.Boss809_BGM,
  prize: [
    gameForSum({
      after: FALLS - FADES,
      longest: 130,
      opens: 'game/tribe_chief/tribe_chief_play',
      Game: ChiefAward,
      sum: tribalSum('game/excellent/excellent4_tribe2'),
    }),
  ],
} satisfies Boss;
