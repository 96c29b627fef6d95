// The orangutan. Whoever catches it picks four of ten coins, which show the digits of the prize.
import { ITEM } from '#core/items/ids';
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { FADES } from '../falling';
import { bannerAt, gameForSum } from '../prizeGames';
import { ownThingsFollow } from '../tribalPrizes';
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
      sum: bannerAt('game/excellent/excellent4_tribe'),
      pays: [ITEM.gold],
    }),
    ownThingsFollow,
  ],
} satisfies Boss;
