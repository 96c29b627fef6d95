// What a bite has taken, over the cannon of its seat.
import { MyCommonpent } from '../../../base/MyCommonpent';
import type { Label } from '../../../engine/text/label';

export class EatGold extends MyCommonpent {
  readonly label!: Label;

  setContent(words: string) {
    this.label.text = words;
  }
}
