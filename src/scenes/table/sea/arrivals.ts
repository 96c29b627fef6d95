// What comes and goes with a boss, as its record says: music, a background, a count-down bar, and an empty sea. All of
// it ends with the boss, however the boss ends.
import { ConstantVals } from '#core/base/ConstantVals';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { secondsLeft } from '#core/player/countDown';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { bossOf } from '../bosses/bosses';
import type { FishLayer } from './FishLayer';

const { CHANGE_GAME_BG, PLAY_GAME_BG, BOSS_BGM_OFF, REMOVE_BOSS_COUNTDOWN } = ConstantVals;

const COUNTED = speciesWith('isCounted');
const SEAS = speciesWith('sea');
const CLEARS = speciesWith('clears');

/** With no more seconds left to live, some bosses do not come at all. */
const TOO_LATE = 5;

/** Seconds that the fish has left to live. */
export const leftOf = ({ lifeTime, bornTime }: ClientFish) => secondsLeft(bornTime, lifeTime);

/** Starts what comes with a fish; false if the fish is not to be shown. */
export function arrive(sea: FishLayer, fish: ClientFish) {
  const boss = bossOf(fish.iFishType);
  if (!boss) return true;
  if (boss.needsTime && leftOf(fish) <= TOO_LATE) return false;
  if (boss.arrive?.(sea, fish) === false) return false;
  if (CLEARS[fish.iFishType] === true) sea.clearFish(fish.iMainID);
  const code = codeOf(fish);
  if (code) bus.emit(CHANGE_GAME_BG, code, fishIdOf(fish));
  if (boss.greeting) AudioManager.instance.playEffect(boss.greeting);
  if (boss.music) sea.playBossBgm(boss.music);
  if (COUNTED[fish.iFishType]) openBar(fish, boss.countDown);
  return true;
}

/** The code of the boss's own background, or 0. Some bosses change the background themselves (`isTimed`). */
function codeOf({ iFishType }: ClientFish) {
  const sea = SEAS[iFishType];
  return sea && !sea.isTimed ? (sea.code ?? iFishType) : 0;
}

/** Opens a bar that counts how long the boss will stay. */
const openBar = (fish: ClientFish, bar = barOf(fish.iFishType)) =>
  void bus.emit('showSealCountDown', bar, leftOf(fish), fish.bornTime, fish.lifeTime, fishIdOf(fish));

export const barOf = (type: number) => `game/bossBars/countDown${type}`;

/** Ends all that came with a fish. It has gone, in whatever way, or does not come after all. */
export function farewell(fish: ClientFish) {
  const { iFishType: type } = fish;
  const boss = bossOf(type);
  const hadMusic = !!boss?.music;
  const id = fishIdOf(fish);
  fireStops.release(id);
  if (boss) bus.emit(`${REMOVE_BOSS_COUNTDOWN}${id}`);
  const code = codeOf(fish);
  if (code) bus.emit(CHANGE_GAME_BG, -code);
  if (hadMusic) bus.emit(BOSS_BGM_OFF);
  if (hadMusic || TableConfig.normalBosses[room.gameTypeId]?.includes(type)) bus.emit(PLAY_GAME_BG);
  boss?.farewell?.(fish);
}
