// Chooses a number between one and all, with buttons for one less, one more and all.
import { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';

export class Stepper extends Component {
  readonly curNum!: Label;
  readonly subBtn!: WordButton;
  readonly sumBtn!: WordButton;
  readonly maxBtn!: WordButton;
  count = 1;
  private most = 1;
  private onChange?: () => void;

  /** Begins at one. The number is never lower than one, even if there is nothing to choose from. */
  begin(most: number, onChange?: () => void) {
    this.onChange = onChange;
    this.most = Math.max(1, most);
    this.set(1);
  }

  step(by: number) {
    this.set(this.count + by);
  }

  maxBtnClick() {
    this.set(this.most);
  }

  private set(count: number) {
    this.count = clamp(count, 1, this.most);
    this.curNum.text = this.count;
    this.subBtn.interactable = this.count > 1;
    this.sumBtn.interactable = this.maxBtn.interactable = this.count < this.most;
    this.onChange?.();
  }
}
