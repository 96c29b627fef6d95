// A small piranha, which appears before a seat with a splash.
import { TableConfig } from '#core/fish/TableConfig';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { bigOne, drawnPlace, piranhaFishLeaveRoom, placeAtSeat, showPiranhaGreen } from './seats';
import { smallPiranha } from './species';

export default {
  type: smallPiranha.type,
  Fish: SeatPiranha,
  arrive: (sea, fish) => {
    const { position } = fish;
    piranhaFishLeaveRoom(sea, position);
    fish.track = placeAtSeat(fish);
    const { seat, slot } = drawnPlace(position);
    void showPiranhaGreen(TableConfig.PIRANHA_FISH_POS[seat]![slot]!);
  },
  appear: () => !bigOne.isBigPiranhaDying,
} satisfies Boss;
