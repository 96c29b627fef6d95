// The desert queen drives all other fish away. Whoever catches her gets a wheel that spins once for each part of the
// prize.

import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { isOwn } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { resources } from '#engine/resources';
import { type CaughtFish, shotOf } from '../../sea/caught';
import { FishLayer } from '../../sea/FishLayer';
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { gameForSum } from '../prizeGames';
import { EgyptEffect } from './EgyptEffect';
import { EgyptTurntable, ROCKS } from './EgyptTurntable';
import { DIES, FishEgyptQueen } from './FishEgyptQueen';
import { species } from './species';

const formula = (fish: CaughtFish) => `${fish.fishDeadMultiple} × ${shotOf(fish)}`;

export default {
  type: species.type,
  Fish: FishEgyptQueen,
  Part: EgyptEffect,
  isNeverLate: true,
  hides: ANNOUNCED,
  farewell: () => {
    bus.emit(ConstantVals.CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueenLeave); // if no sandstorm has removed the desert
    if (!room.isExchangingScene) FishLayer.instance.endBossBgm(AudioManager.EGYPT_SOUND_QUEENBGM);
  },
  caught: ({ chairId }) => void (isOwn(chairId) && resources.load(ROCKS)),
  prize: [
    gameForSum({
      after: DIES,
      longest: 75,
      opens: 'game/egyptQueen/turntable_queen',
      Game: EgyptTurntable,
      sum: energySum({ stays: 7, formula }),
    }),
  ],
} satisfies Boss;
