// The two-headed dragon in the sea.
import { laughAndDash } from '../gettingAway';
import { WarheadFish } from '../WarheadFish';

export class TwoHeadedDragonFish extends WarheadFish {
  protected override readonly light = 'red';

  override leave() {
    laughAndDash(this);
  }
}
