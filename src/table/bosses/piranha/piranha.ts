// The big piranha comes at somebody's call. Until it has spoken, nobody shoots.

import { ConstantVals } from '../../../base/ConstantVals';
import { bus } from '../../../engine/events';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import { CENTRE } from '../../effects/heights';
import { fireStops } from '../../fireStops';
import { leftOf } from '../../sea/arrivals';
import type { Boss } from '../Boss';
import { BossPiranha } from './BossPiranha';
import { SPOKEN } from './PiranhaCountDown';
import { PiranhaEvent } from './PiranhaEvent';
import { turnWheel } from './piranhaShows';
import { bigOne, showPiranhaGreen, smallPiranhaLeave } from './seats';
import { piranha } from './species';

export default {
  type: piranha.type,
  Fish: BossPiranha,
  Part: PiranhaEvent,
  isNeverLate: true,
  music: AudioManager.PIRANHA_BG,
  countDown: 'game/table/room4/piranhaCountDown',
  arrive: (sea, fish) => {
    const id = fishIdOf(fish);
    const silent = leftOf(fish) - SPOKEN;
    if (silent > 0) {
      fireStops.hold(id);
      sea.scheduleOnce(() => fireStops.release(id), silent);
    }
    Object.assign(bigOne, { isBigPiranhaDying: false, bigPiranhaPos: null });
    void showPiranhaGreen(CENTRE, 2);
  },
  end: (sea) => void smallPiranhaLeave(sea),
  letsFall: turnWheel,
  farewell: () => bus.emit(ConstantVals.PIRANHA_COMING, false),
} satisfies Boss;
