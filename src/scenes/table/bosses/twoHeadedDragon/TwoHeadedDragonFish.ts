// The two-headed dragon in the sea.
import { WarheadFish } from '../WarheadFish';

export class TwoHeadedDragonFish extends WarheadFish {
  protected override readonly light = 'red';
}
