// The desert queen drives all other fish away. Whoever catches her gets a wheel that spins once for each part of the
// prize.
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { resources } from '#engine/resources';
import { character } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/prizeRoad';
import { showSuperWin } from '../../effects/SuperWinAnim';
import { isOwn, shotOf } from '../../sea/caught';
import { FishLayer } from '../../sea/FishLayer';
import type { Boss } from '../Boss';
import { lift } from '../curtain';
import { killedBy } from '../killedBy';
import { EgyptEffect } from './EgyptEffect';
import { EgyptTurntable } from './EgyptTurntable';
import { DIES, FishEgyptQueen } from './FishEgyptQueen';
import { species } from './species';

const GAME = 'game/egyptQueen/turntable_queen';
/** Rocks that fall together with the wheel. */
const ROCKS = 'game/egyptQueen/boss_EgyptQueen_rock';

/** Seconds for which the desert stays after she was caught. */
const DESERT_STAYS = 6;

async function spinWheel(prize: Prize) {
  const { fish, hub, stage } = prize;
  const { fishScore, fishDeadSubMuls: parts, fishExtraMul: extra, fishDeadMultiple: total } = fish;
  AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
  void hub.show(ROCKS, CENTRE, { into: stage, z: 1 });
  const game = await prize.open(GAME, EgyptTurntable);
  await game?.play(parts, extra, total);
  if (game) lift(game.node);
  prize.settle();
  const look = { figure: character('egyptQueen', 250), formula: `${total} × ${shotOf(fish)}` };
  await showSuperWin(hub, stage, 7, fishScore, 'superwin', look);
}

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
    {
      after: DIES,
      longest: 75,
      opens: GAME,
      play: spinWheel,
      watch: killedBy('game/egyptQueen/kill_queen'),
    },
  ],
} satisfies Boss;
