// The balance panel of most rooms, with gold and diamonds.
import { ITEM } from '#core/items/ids';
import { SeatPanel } from './SeatPanel';

export class PlayerInfo extends SeatPanel {
  protected override readonly coin = { item: ITEM.gold, key: 'gold' } as const;
}
