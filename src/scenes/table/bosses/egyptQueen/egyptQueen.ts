// The Egyptian queen drives all other fish away. Whoever catches her gets a wheel that spins once for each part of the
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
import { watchOwnBadge } from '../bossBadge';
import { energySum } from '../energySum';
import { killedBy } from '../killedBy';
import { gameForSum, payWinner } from '../prizeGames';
import { EgyptTurntable, ROCKS } from './EgyptTurntable';
import { DIES, FishEgyptQueen } from './FishEgyptQueen';
import { species } from './species';

export default {
  type: species.type,
  Fish: FishEgyptQueen,
  farewell: () => {
    // a wave removes the desert, unless a sandstorm has done so
    bus.emit(ConstantVals.CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueenLeave);
    if (!room.isExchangingScene) FishLayer.instance.endBossBgm(AudioManager.EGYPT_SOUND_QUEENBGM);
  },
  caught: ({ chairId }) => void (isOwn(chairId) && resources.load(ROCKS)),
  prize: [
    gameForSum({
      after: DIES,
      longest: 75,
      opens: 'game/egyptQueen/turntable_queen',
      Game: EgyptTurntable,
      sum: energySum('superwin', { stays: 7, payer: 'egyptQueen' }),
      pay: payWinner,
      watch: killedBy('game/egyptQueen/kill_queen', { y: 427, z: 21 }, watchOwnBadge),
    }),
  ],
} satisfies Boss;
