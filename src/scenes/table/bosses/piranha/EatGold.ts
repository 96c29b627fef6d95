// Shows how much gold a piranha has bitten off, above the cannon of that seat.
import { MyComponent } from '#core/base/MyComponent';
import type { Label } from '#engine/text/label';

export class EatGold extends MyComponent {
  readonly label!: Label;

  setContent(words: string) {
    this.label.text = words;
  }
}
