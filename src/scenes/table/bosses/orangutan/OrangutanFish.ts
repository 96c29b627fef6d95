// The orangutan in the sea. It swings down from above, and can be hit when it has landed.
import { SWELLS_TO } from '../falling';
import { StagedFish } from '../StagedFish';

export class OrangutanFish extends StagedFish {
  protected override readonly light = 'gold';

  override growsTo() {
    return SWELLS_TO;
  }
}
