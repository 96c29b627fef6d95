// The banner that shows how many tickets a fish has brought. Its clip calls `refresh0` to `refresh4` to show one digit
// after the other, the units first.
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';

export class FishTicketFishRoll extends Component {
  /** Labels of the digits, the units first. */
  readonly labelList!: readonly Label[];
  private words = '';

  init(words: string) {
    this.words = words;
  }

  refresh0() {
    this.refresh(0);
  }
  refresh1() {
    this.refresh(1);
  }
  refresh2() {
    this.refresh(2);
  }
  refresh3() {
    this.refresh(3);
  }
  refresh4() {
    this.refresh(4);
  }

  private refresh(place: number) {
    this.labelList[place]!.text = this.words.at(-1 - place) ?? '0';
  }
}
