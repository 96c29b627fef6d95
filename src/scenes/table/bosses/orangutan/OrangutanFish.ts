// The orangutan in the sea. It swings down from above, and can be hit when it has landed.
import { zIndexLevel1 } from '../../effects/heights';
import { StagedFish } from '../StagedFish';

export class OrangutanFish extends StagedFish {
  protected override readonly light = 'gold';
  protected override readonly coming = 'game/orangutan_roller/fish808_appear';
  protected override readonly escaped = 'game/orangutan_roller/fish808_leave';
  protected override readonly displayed = zIndexLevel1;
}
