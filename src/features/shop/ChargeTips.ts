// Asks for patience while an order is being handled. A player who has waited for a while may go on without it.

import { dataOf } from '../../core/popups/PopDataLayer';
import { Component } from '../../engine/component';
import { frame } from '../../engine/frame';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';

export interface ChargeTipsData {
  text: string;
  /** Runs when nobody waits here any more, whatever the reason. */
  onClose: () => void;
  /** Runs when the player does not want to wait any more. */
  onCancel: () => void;
}

/** Seconds of patience. */
const CANCEL_APPEARS = 6;

export class ChargeTips extends Component {
  readonly label!: Label;
  readonly cancelNode!: Node;

  override onLoad() {
    this.label.text = dataOf<ChargeTipsData>(this).text;
    this.cancelNode.active = false;
    frame.after(CANCEL_APPEARS, () => (this.cancelNode.active = true), this);
  }

  override onDestroy() {
    dataOf<ChargeTipsData>(this).onClose();
  }

  cancel() {
    dataOf<ChargeTipsData>(this).onCancel();
  }
}
