// What a bite has taken, over the cannon of its seat.
import { MyComponent } from '../../../../core/base/MyComponent';
import type { Label } from '../../../../engine/text/label';

export class EatGold extends MyComponent {
  readonly label!: Label;

  setContent(words: string) {
    this.label.text = words;
  }
}
