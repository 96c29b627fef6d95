// A small piranha, which appears before a seat with a splash.
import { TableConfig } from '#core/fish/TableConfig';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { drawnPlace, showPiranhaGreen, takeSeat } from './seats';
import { smallPiranha } from './species';

export default {
  type: smallPiranha.type,
  Fish: SeatPiranha,
  arrive: (sea, fish) => {
    if (!takeSeat(sea, fish)) return false;
    const { seat, slot } = drawnPlace(fish.position);
    return showPiranhaGreen(TableConfig.PIRANHA_FISH_POS[seat]![slot]!);
  },
} satisfies Boss;
