// The orangutan. Whoever catches it picks four of ten coins, which show the digits of the prize.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { FADES } from '../falling';
import { gameForSum } from '../prizeGames';
import { tribalSum } from '../tribalPrizes';
import { OrangutanFish } from './OrangutanFish';
import { OrangutanRoller } from './OrangutanRoller';
import { FALLS } from './orangutanFigure';
import { species } from './species';

export default {
  type: species.type,
  Fish: OrangutanFish,
  music: AudioManager.ForestMonkey808_BGM,
  prize: [
    gameForSum({
      after: FALLS - FADES,
      longest: 90,
      opens: 'game/orangutan_roller/orangutan_play',
      Game: OrangutanRoller,
      sum: tribalSum('game/excellent/excellent4_tribe'),
    }),
  ],
} satisfies Boss;
