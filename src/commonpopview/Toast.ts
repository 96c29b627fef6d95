// The look of the one notice: asks for patience, or tells that something is done.
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';

export class Toast extends Component {
  readonly contentLabel!: Label;
  readonly waitingNode!: Node;
  readonly doneNode!: Node;
  readonly ground!: Node;

  setCenterLabel(text: string, done = false) {
    // Comes first, because the sizes below are read from the label with its new words.
    this.contentLabel.text = text;
    this.waitingNode.active = !done;
    this.doneNode.active = done;
    const sign = 44;
    const width = Math.max(300, this.contentLabel.width + sign + 60);
    this.ground.setSize(width, Math.max(48, this.contentLabel.height + 24));
    // Sign and words are centred as one block: words 200 wide give a ground of 304, a left edge of
    // -122, the sign at -106 and the label at 22.
    const left = -(this.contentLabel.width + sign) / 2;
    this.waitingNode.x = this.doneNode.x = left + sign / 2 - 6;
    this.contentLabel.x = left + sign + this.contentLabel.width / 2;
  }
}
