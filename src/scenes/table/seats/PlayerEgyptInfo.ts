// The balance panel of the energy room, which is played with magic stones.
import { ITEM } from '#core/items/ids';
import { SeatPanel } from './SeatPanel';

export class PlayerEgyptInfo extends SeatPanel {
  protected override readonly coin = { item: ITEM.magicStone, key: 'magicStone' } as const;
  protected override readonly showsAllGains = true;
}
