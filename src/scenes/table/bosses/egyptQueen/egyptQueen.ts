// The desert queen drives all other fish away. Whoever catches her gets a wheel that spins once for each part of the
// prize.
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { resources } from '#engine/resources';
import { isOwn } from '../../sea/caught';
import { FishLayer } from '../../sea/FishLayer';
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { killedBy } from '../killedBy';
import { gameForSum, payWinner } from '../prizeGames';
import { EgyptEffect } from './EgyptEffect';
import { EgyptTurntable, ROCKS } from './EgyptTurntable';
import { DIES, FishEgyptQueen } from './FishEgyptQueen';
import { species } from './species';

/** Seconds for which the desert stays after she was caught. */
const DESERT_STAYS = 6;

export default {
  type: species.type,
  Fish: FishEgyptQueen,
  Part: EgyptEffect,
  isNeverLate: true,
  farewell: () => {
    // if no sandstorm has removed the desert, a wave does so a little later, unless the queen has come again
    const isBack = () => [...FishLayer.instance.fishById.values()].some(({ iFishType }) => iFishType === species.type);
    const goes = () => isBack() || bus.emit(ConstantVals.CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueenLeave);
    FishLayer.instance.scheduleOnce(goes, DESERT_STAYS);
    if (!room.isExchangingScene) FishLayer.instance.endBossBgm(AudioManager.EGYPT_SOUND_QUEENBGM);
  },
  caught: ({ chairId }) => void (isOwn(chairId) && resources.load(ROCKS)),
  prize: [
    gameForSum({
      after: DIES,
      longest: 75,
      opens: 'game/egyptQueen/turntable_queen',
      Game: EgyptTurntable,
      sum: energySum('egyptQueen', 'superwin', 7),
      pay: payWinner,
      watch: killedBy('game/egyptQueen/kill_queen', { y: 427, z: 21 }),
    }),
  ],
} satisfies Boss;
