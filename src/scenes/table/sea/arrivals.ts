// How the great ones come and go, by their records: with music, with a sea of their own, with a count-down, or with all others
// gone. What comes with one of them goes with it, however it ends.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { clearsAfter } from '../../../core/fish/coming';
import { type ClientFish, fishIdOf } from '../../../core/fish/FishDataTransfer';
import { speciesWith } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { secondsLeft } from '../../../core/player/countDown';
import { room } from '../../../core/player/room';
import { fireStops } from '../../../core/popups/fireStops';
import { AudioManager } from '../../../core/sound/AudioManager';
import { bus } from '../../../engine/events';
import type { Boss } from '../bosses/Boss';
import { bossOf } from '../bosses/bosses';
import { FrameComponent } from '../FrameComponent';
import { withBanner } from './banners';
import type { Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';

const { CHANGE_GAME_BG, CLEAR_ALL_FISH, PLAY_GAME_BG, BOSS_BGM_OFF, REMOVE_BOSS_COUNTDOWN } = ConstantVals;

const COUNTED = speciesWith('isCounted');
const SEAS = speciesWith('sea');

/** Seconds; with less to live, nobody is announced. */
const TOO_LATE = 5;

/** Seconds that it has still to live. */
export const leftOf = ({ lifeTime, bornTime }: ClientFish) => secondsLeft(bornTime, lifeTime);

/** Lets a fish make its entrance; false when it does not come. */
export function arrive(sea: FishLayer, fish: ClientFish) {
  const boss = bossOf(fish.iFishType);
  if (!boss) return true;
  if (!boss.isNeverLate && leftOf(fish) <= TOO_LATE) return false;
  takeTheSea(sea, fish);
  if (boss.greeting) AudioManager.instance.playEffect(boss.greeting);
  if (boss.music) sea.playBossBgm(boss.music);
  if (COUNTED[fish.iFishType]) withBanner(sea, fish, () => openBar(fish, boss.countDown));
  return boss.arrive?.(sea, fish) !== false;
}

/** The code of its own sea, if that comes and goes with it without a word of its own. */
function seaOf({ iFishType }: ClientFish) {
  const sea = SEAS[iFishType];
  return sea && !sea.isTimed ? (sea.code ?? iFishType) : 0;
}

/** Its own sea comes, and if it wants that for itself, the others go: in the same frame at all seats, and on the server. */
function takeTheSea(sea: FishLayer, fish: ClientFish) {
  const id = fishIdOf(fish);
  const clears = clearsAfter(fish.iFishType, fish.track);
  const take = () => {
    // a tide changes its frames
    if (clears !== undefined && FrameComponent.getInstance().getClientFrame() < fish.iActFrame + clears) return;
    sea.unschedule(take);
    if (clears !== undefined) bus.emit(CLEAR_ALL_FISH, fish.iMainID);
    const code = seaOf(fish);
    if (code && sea.fishById.get(id) === fish) bus.emit(CHANGE_GAME_BG, code, id);
  };
  sea.schedule(take);
  take();
}

/** A bar that counts how long it will stay. It goes with the boss. */
const openBar = (fish: ClientFish, bar = barOf(fish.iFishType)) =>
  void bus.emit('showSealCountDown', bar, leftOf(fish), fish.bornTime, fish.lifeTime, fishIdOf(fish));

export const barOf = (type: number) => `game/bossBars/countDown${type}`;

/** The time of a fish is over. Great ones take their leave; while nobody looks, they are simply gone. */
export function endFish(sea: FishLayer, fish: Fish, isSeen: boolean) {
  bossOf(fish.fishData.iFishType)?.end?.(sea, fish, isSeen);
  if (isSeen) return fish.leave();
  fish.node.opacity = 0;
  fish.backGroundLeave();
  if (fish.node.isValid) FishUtil.removeFish(fish.node);
}

/** It has gone, in whatever way, or does not come after all. */
export function farewell(fish: ClientFish) {
  const { iFishType: type } = fish;
  const boss: Partial<Boss> = bossOf(type) ?? {};
  const hadMusic = !!boss.music;
  const id = fishIdOf(fish);
  fireStops.release(id);
  if (bossOf(type)) bus.emit(`${REMOVE_BOSS_COUNTDOWN}${id}`);
  const code = seaOf(fish);
  if (code) bus.emit(CHANGE_GAME_BG, -code);
  if (hadMusic) bus.emit(BOSS_BGM_OFF);
  if (hadMusic || TableConfig.normalBosses[room.gameTypeId]?.includes(type)) bus.emit(PLAY_GAME_BG);
  boss.farewell?.(fish);
}
