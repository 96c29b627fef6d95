// A golden piranha sits on what it has bitten off.
import { FishConfig } from '../../../fish/FishConfig';

import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';

export default {
  type: FishConfig.fishType.yellowPiranha,
  Fish: SeatPiranha,
  isNeverLate: true,
  arrive: (sea, { position }) => {
    sea.piranhaFishLeaveRoom(position);
  },
} satisfies Boss;
