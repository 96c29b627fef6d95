// Tells the player that his order is being handled. After a few seconds he can close it and play on.

import { dataOf } from '#core/popups/PopDataLayer';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

export interface ChargeTipsData {
  text: string;
  /** Called when the pop-up has gone, whatever the reason. */
  onClose: () => void;
  /** Called when the player closes the pop-up before the order has been handled. */
  onCancel: () => void;
}

/** The seconds after which the player can close the pop-up. */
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
