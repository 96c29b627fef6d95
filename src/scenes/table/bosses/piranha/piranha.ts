// The big piranha, which comes when a player calls it. Players can't fire until it has finished speaking.

import { ConstantVals } from '#core/base/ConstantVals';
import { fishIdOf } from '#core/fish/FishDataTransfer';
import { fireStops } from '#core/popups/fireStops';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { CENTRE } from '../../effects/heights';
import { leftOf } from '../../sea/arrivals';
import { FishLayer } from '../../sea/FishLayer';
import type { Boss } from '../Boss';
import { BossPiranha } from './BossPiranha';
import { SPOKEN } from './PiranhaCountDown';
import { PiranhaEvent } from './PiranhaEvent';
import { showDrops } from './piranhaShows';
import { bigOne, showPiranhaGreen, smallPiranhaLeave } from './seats';
import { piranha } from './species';

export default {
  type: piranha.type,
  Fish: BossPiranha,
  Part: PiranhaEvent,
  music: AudioManager.PIRANHA_BG,
  countDown: 'game/table/room4/piranhaCountDown',
  arrive: (sea, fish) => {
    const id = fishIdOf(fish);
    Object.assign(bigOne, { isBigPiranhaDying: false, bigPiranhaPos: null });
    void showPiranhaGreen(CENTRE, 2);
    const speaks = leftOf(fish) - SPOKEN; // seconds; none for a player who sits down later
    if (speaks <= 0) return;
    fireStops.hold(id);
    sea.scheduleOnce(() => fireStops.release(id), speaks);
  },
  letsFall: showDrops,
  farewell: () => {
    bus.emit(ConstantVals.PIRANHA_COMING, false);
    void smallPiranhaLeave(FishLayer.instance);
  },
} satisfies Boss;
