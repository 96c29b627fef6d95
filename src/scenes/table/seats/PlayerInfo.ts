// The panel of most rooms: gold and diamonds.
import { ENUM_ITEM } from '../../../core/player/items';
import { SeatPanel } from './SeatPanel';

export class PlayerInfo extends SeatPanel {
  protected override readonly coin = { item: ENUM_ITEM.GOLD, key: 'gold' } as const;
}
