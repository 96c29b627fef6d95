// The panel of the energy room, which is played with magic stones.
import { ENUM_ITEM } from '../../../core/player/items';
import { SeatPanel } from './SeatPanel';

export class PlayerEgyptInfo extends SeatPanel {
  protected override readonly coin = { item: ENUM_ITEM.MAGIC_STONE, key: 'magicStone' } as const;
  protected override readonly alwaysPulses = true;
}
