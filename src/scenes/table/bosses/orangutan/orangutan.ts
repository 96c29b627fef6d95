// The orangutan. Whoever catches it picks four of ten coins, which show the digits of the prize.
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { AudioManager } from '#core/sound/AudioManager';
import { CENTRE } from '../../effects/heights';
import { flyCoins } from '../../effects/prizeRoad';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss, PrizeGame } from '../Boss';
import { FADES } from '../falling';
import { bannerAt, gameForSum } from '../prizeGames';
import { ownThingsFollow } from '../tribalPrizes';
import { OrangutanFish } from './OrangutanFish';
import { OrangutanRoller } from './OrangutanRoller';
import { FALLS } from './orangutanFigure';
import { species } from './species';

/** The winner's coins come while his sum is shown: from his own cannon, since the banner covers the sea. */
const payGold: PrizeGame['pay'] = ({ fish, isOwn }, landed) => {
  const from = isOwn ? TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId)) : CENTRE;
  flyCoins(fish, from, { release: landed });
};

export default {
  type: species.type,
  Fish: OrangutanFish,
  needsTime: true,
  music: AudioManager.ForestMonkey808_BGM,
  prize: [
    gameForSum({
      after: FALLS - FADES,
      longest: 90,
      opens: 'game/orangutan_roller/orangutan_play',
      Game: OrangutanRoller,
      pays: [ITEM.gold],
      pay: payGold,
    }),
    { ...ownThingsFollow, play: bannerAt('game/excellent/excellent4_tribe') },
  ],
} satisfies Boss;
