// A small piranha takes its place before a seat in a splash.
import { FishConfig } from '../../../fish/FishConfig';
import { JDCConfig } from '../../../fish/JDCConfig';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { drawnPlace, showShiRenYuGreen } from './seats';

export default {
  type: FishConfig.fishType.smallPiranha,
  Fish: SeatPiranha,
  isNeverLate: true,
  arrive: (sea, { position }) => {
    sea.piranhaFishLeaveRoom(position);
    const { seat, slot } = drawnPlace(position);
    void showShiRenYuGreen(JDCConfig.PIRANHA_FISH_POS[seat]![slot]!);
  },
} satisfies Boss;
