// The big piranha comes at somebody's call. Until it has spoken, nobody shoots.

import { ConstantVals } from '../../../base/ConstantVals';
import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import { CENTRE } from '../../effects/heights';
import { fireStops } from '../../fireStops';
import { leftOf } from '../../sea/arrivals';
import type { Boss } from '../Boss';
import { BossPiranha } from './BossPiranha';
import { SPOKEN } from './PiranhaCountDown';
import { PiranhaEvent } from './PiranhaEvent';
import { showShiRenYuGreen } from './seats';

export default {
  type: FishConfig.fishType.piranha,
  Fish: BossPiranha,
  Part: PiranhaEvent,
  isNeverLate: true,
  isAlone: true,
  music: AudioManager.PIRANHA_BG,
  countDown: 'game/jdc/room4/piranhaCountDown',
  arrive: (sea, fish) => {
    const id = fishIdOf(fish);
    const silent = leftOf(fish) - SPOKEN;
    if (silent > 0) {
      fireStops.hold(id);
      sea.scheduleOnce(() => fireStops.release(id), silent);
    }
    sea.isBigPirnahaDie = false;
    sea.bigPirnahaPos = null;
    void showShiRenYuGreen(CENTRE, 2);
  },
  end: (sea) => void sea.smallPirnahaLeave(),
  farewell: () => bus.emit(ConstantVals.PIRANHA_COMING, false),
} satisfies Boss;
